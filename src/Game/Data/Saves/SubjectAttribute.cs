namespace Game.Data;

/// <summary>
/// Marks the enum property that says what a record in a list is about. A record about something that only a later version has
/// is hidden from this one, and written back unchanged.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class SubjectAttribute : Attribute;
