using Game.Core;

namespace Game.Battle;

/// <summary>Shows a marker at the edge of the view while its actor is outside it during a fight.</summary>
/// <param name="kind">Which marker: <see cref="Enemy"/> or <see cref="Boss"/>.</param>
public sealed class TrackingTag(OffScreenMarkers markers, string kind) : Component
{
    public const string Enemy = nameof(Enemy);
    public const string Boss = nameof(Boss);

    /// <summary>How far beyond the edge the actor's middle may be while its figure is still seen.</summary>
    private const float BodyRadius = 0.5f;

    private Ref<ScreenCharacterTag> screenTag;

    public ScreenCharacterTag? ScreenTag => screenTag.Value;

    private ActorBase Actor => field ??= Get<ActorBase>();

    private bool NeedsMarker =>
        markers.IsFighting && !Camera.Main.DrawnArea.GrownBy(BodyRadius).Contains(Actor.GetMidPos()) && !Actor.IsDead && Actor.CanFocusOn;

    protected override void OnUpdate(float delta)
    {
        if (!NeedsMarker)
            HideTag();
        else if (ScreenTag == null)
            ShowTag();
    }

    protected override void OnDisabled() => HideTag();

    private void ShowTag()
    {
        ScreenCharacterTag marker = GameObjectSpawner.Get<ScreenCharacterTag>(ScreenCharacterTag.AddressOf(kind));
        marker.SetUp(Actor);
        screenTag = marker.Ref();
    }

    private void HideTag()
    {
        ScreenTag?.Object.SetActive(false);
        screenTag = default;
    }
}
