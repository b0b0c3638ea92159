namespace Game.Data;

/// <summary>A line of an item: a stat modifier in text form, or the name of the text that describes its passive.</summary>
public sealed record EquipmentLine(ETypeAffix Type, string Text)
{
    internal static EquipmentLine? Of(ETypeAffix? type, string text) =>
        text == "" ? null : new EquipmentLine(type ?? ETypeAffix.Base, text);
}
