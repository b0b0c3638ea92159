namespace Engine;

/// <summary>Children below each other.</summary>
public class Column : Line
{
    private protected override bool IsUpright => true;
}
