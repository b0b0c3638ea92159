namespace Game.Data;

/// <summary>
/// Marks a property that changes without a call of <see cref="BaseDatasave.Save"/> on purpose, such as a timer. It
/// is written with the next change, and <see cref="ForgottenSaveCheck"/> ignores it.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class SavedLaterAttribute : Attribute;
