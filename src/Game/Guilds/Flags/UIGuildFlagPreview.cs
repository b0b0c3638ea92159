using System.Numerics;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>A guild's flag, hanging from a rod. Its height decides its size.</summary>
public sealed class UIGuildFlagPreview : Widget
{
    private static readonly Vector2 Cloth = new(240, 320);
    private static readonly Bounds SymbolPlace = Bounds.Around(new Vector2(0, 26), new Vector2(150));

    private readonly GuildTextureFlagTable pictures = Host.Current.Get<GuildTextureFlagTable>();
    private readonly GuildColorFlagTable colours = Host.Current.Get<GuildColorFlagTable>();
    private readonly Sprite rod = Sprites.Get("Guild/rod");
    private readonly Func<Vector2, Vector3> wave;
    private (int, int, int, int)? shown;
    private (Sprite Picture, Color Tint, Bounds Place)[] layers = [];

    public UIGuildFlagPreview()
    {
        wave = Wave;
        Height = Cloth.Y;
    }

    /// <summary>Read every frame; null shows nothing.</summary>
    public required Func<GuildFlagModel?> Flag { get; init; }

    public bool IsWaving { get; init; }

    protected override Vector2 MeasureContent(float width) => Cloth * (Height!.Value / Cloth.Y);

    protected override void OnRefresh()
    {
        GuildFlagModel? flag = Flag();
        (int, int, int, int)? ids = flag == null ? null : (flag[EGuildEditFlag.Shape], flag[EGuildEditFlag.Symbol], flag[EGuildEditFlag.Texture], flag[EGuildEditFlag.Color]);
        if (ids != shown)
            (shown, layers) = (ids, flag == null ? [] : LayersOf(flag));
    }

    protected override void Draw(Batch batch)
    {
        if (layers.Length == 0)
            return;

        Matrix3x2 matrix = Matrix3x2.CreateScale(DrawnArea.Size.Y / Cloth.Y) * Matrix3x2.CreateTranslation(DrawnArea.Centre);
        foreach ((Sprite picture, Color tint, Bounds place) in layers)
        {
            if (IsWaving)
                batch.Warped(picture, matrix, place, tint, wave);
            else
                batch.Image(picture, matrix, place, tint);
        }

        batch.Image(rod, matrix, Bounds.Around(new Vector2(0, Cloth.Y / 2 - 10), rod.BoxSize), Color.White);
    }

    /// <summary>Ripples run down the cloth and grow with the distance from the rod; their slopes catch the light.</summary>
    private static Vector3 Wave(Vector2 point)
    {
        float down = Math.Clamp(0.5f - point.Y / Cloth.Y, 0, 1);
        float phase = (RealTime.Now * 2.1).Within(Math.Tau) - down * 5 + point.X * 0.016f;
        return new Vector3(point.X + 11 * down * MathF.Sin(phase), point.Y + 5 * down * MathF.Cos(phase), 1 - 0.11f * MathF.Sqrt(down) * (1 + MathF.Cos(phase)));
    }

    private (Sprite, Color, Bounds)[] LayersOf(GuildFlagModel flag)
    {
        GuildColorFlagEntity set = colours.Of(flag);
        string shape = pictures.Of(flag, EGuildEditFlag.Shape).Path;
        Bounds cloth = Bounds.Around(Vector2.Zero, Cloth);
        return
        [
            (Sprites.Get($"Guild/{shape}"), GuildColorFlagEntity.Parse(set.BackgroundColor), cloth),
            (Sprites.Get($"Guild/{pictures.Of(flag, EGuildEditFlag.Texture).Path}.{shape}"), GuildColorFlagEntity.Parse(set.FilledColor), cloth),
            (Sprites.Get($"Guild/{shape}.rim"), Color.White, cloth),
            (Sprites.Get($"Guild/{pictures.Of(flag, EGuildEditFlag.Symbol).Path}"), GuildColorFlagEntity.Parse(set.SymbolColor), SymbolPlace),
        ];
    }
}
