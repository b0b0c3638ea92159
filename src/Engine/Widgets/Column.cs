namespace Engine;

/// <summary>Places children from top to bottom.</summary>
public class Column : Line
{
    private protected override bool IsUpright => true;
}
