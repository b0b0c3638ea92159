using System.Numerics;

namespace Game.UI;

/// <summary>A line that players write.</summary>
public sealed class UITextInput : TextInput
{
    public UITextInput()
    {
        Height = 72;
        Padding = new Edges(24, 8);
    }

    /// <summary>What is written cannot be used.</summary>
    public Func<bool>? IsWrong { get; init; }

    protected override void Draw(Batch batch)
    {
        string picture = IsWrong?.Invoke() == true ? "ui-kit-2/input.error" : IsTyping ? "ui-kit-2/input.focus" : "ui-kit-2/input";
        batch.NineSlice(Sprites.Get(picture), Matrix3x2.Identity, DrawnArea, Color.White);
        base.Draw(batch);
    }
}
