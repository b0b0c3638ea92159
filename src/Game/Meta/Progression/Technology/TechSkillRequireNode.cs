namespace Game.Meta;

/// <summary>A requirement as the table writes it: "3;2" asks for node 3 at level 2.</summary>
public readonly record struct TechSkillRequireNode(int Id, int Level)
{
    /// <summary>A field that is missing or no whole number reads as 0.</summary>
    public static TechSkillRequireNode Parse(string text)
    {
        string[] fields = text.Trim().Split(';');
        return new TechSkillRequireNode(Number(0), Number(1));

        int Number(int index) => int.TryParse(fields.ElementAtOrDefault(index), out int number) ? number : 0;
    }
}
