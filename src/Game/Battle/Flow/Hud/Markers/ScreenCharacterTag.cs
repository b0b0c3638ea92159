using System.Numerics;
using Game.Visuals;

namespace Game.Battle;

/// <summary>A marker at the edge of the view that points at an actor outside it.</summary>
public sealed class ScreenCharacterTag : Graphic
{
    private const float PopSeconds = 0.2f;

    private static readonly Vector2 Inset = new(0.7f, 0.8f);

    /// <summary>Keeps the marker below the display at the top.</summary>
    private static readonly Vector2 TopInset = new(0.7f, 1.9f);

    private readonly Sprite pointer = Sprites.Get("hud/pointer");
    private readonly Sprite face = Sprites.Get("hud/pointer.face");
    private SceneObject? target;
    private float age;

    public ScreenCharacterTag() => DrawLayer = DrawLayers.Numbers;

    public float Size { get; init; } = 0.85f;

    public override Bounds Bounds => Bounds.Around(Place, Vector2.One);

    /// <summary>Computed when it is read, so the marker never lags behind the camera.</summary>
    public Vector2 Place
    {
        get
        {
            Bounds view = Camera.Main.DrawnArea;
            return Vector2.Clamp(target?.DrawPosition ?? view.Centre, view.Min + Inset, view.Max - TopInset);
        }
    }

    public static string AddressOf(string kind) => $"ScreenCharacterTag {kind}";

    public void SetUp(ActorBase actor)
    {
        target = actor.GetMidTransform();
        Object.SetActive(true);
    }

    public override void Draw(Batch batch)
    {
        if (target == null)
            return;

        Vector2 offset = target.DrawPosition - Place;
        Matrix3x2 matrix = Matrix3x2.CreateScale(Size * Ease.OutBack.At(MathF.Min(age / PopSeconds, 1))) * Matrix3x2.CreateTranslation(Place);

        batch.Sprite(pointer, Matrix3x2.CreateRotation(MathF.Atan2(-offset.X, offset.Y)) * matrix);
        batch.Sprite(face, matrix);
    }

    protected override void OnUpdate(float delta) => age += delta;
}
