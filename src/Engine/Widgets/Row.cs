namespace Engine;

/// <summary>Places children from left to right.</summary>
public class Row : Line
{
    private protected override bool IsUpright => false;
}
