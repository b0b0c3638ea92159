using System.Numerics;

namespace Game.UI;

/// <summary>
/// A large key that shows the player what to press. It can press itself, and lights up while the real key is held.
/// </summary>
public sealed class UIPromptKey : Widget
{
    private const float Side = 84;

    /// <summary>How far the key moves down, in design pixels.</summary>
    private const float Travel = 11;

    private static readonly TextStyle Letters = new() { Size = 40, Color = TextStyle.Ink, Base = 0 };
    private static readonly Color Lit = Color.Hex("A8F57E");

    private readonly Sprite up = Sprites.Get("prompts/cap.up");
    private readonly Sprite down = Sprites.Get("prompts/cap.down");
    private readonly Key key;
    private readonly WidgetEffect face;

    public UIPromptKey(Key key)
    {
        this.key = key;
        TouchMode = TouchMode.Transparent;
        (MinWidth, Height) = (key == Key.Space ? 3.2f * Side : Side, Side);
        face = Add(FaceOf(key)).AddEffect();
    }

    /// <summary>Read every frame. While true, the key is shown as pressed.</summary>
    public Func<bool>? IsPressed { get; init; }

    private bool IsDown => Input.IsHeld(key) || IsPressed?.Invoke() == true;

    protected override void OnRefresh() => face.Shift = new Vector2(0, IsDown ? 9 - Travel : 9);

    protected override void Draw(Batch batch) => batch.NineSlice(IsDown ? down : up, Matrix3x2.Identity, DrawnArea, Input.IsHeld(key) ? Lit : Color.White);

    private static Widget FaceOf(Key key) => key switch
    {
        Key.Left or Key.Right or Key.Down => new Image($"prompts/arrow.{key.ToString().ToLowerInvariant()}") { Size = new Vector2(40) },
        Key.Space or Key.Enter => new Label { Key = $"Tutorial/Key{key}", Style = Letters with { Size = 34 }, Margin = new Edges(24, 0, 24, 0) },
        _ => Letter(key.ToString()),
    };

    private static Label Letter(string letter) => new() { Text = () => letter, Style = Letters };
}
