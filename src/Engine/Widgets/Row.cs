namespace Engine;

/// <summary>Children side by side, from left to right.</summary>
public class Row : Line
{
    private protected override bool IsUpright => false;
}
