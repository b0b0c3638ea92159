using System.Numerics;
using Game.UI;

namespace Game.Modes;

/// <summary>A building on a patch of grass before an evening sky, as large as the widget allows.</summary>
internal sealed class UIBuildingPicture : Plate
{
    private const float FootHeight = 84;

    /// <summary>The minimum size of the visible area in units, so that small buildings are drawn smaller than large ones.</summary>
    private static readonly Vector2 LeastRoom = new(6.6f, 4.6f);

    private static readonly Color Blueprint = Color.Hex("3FA7F5").WithAlpha(0.82f);

    private readonly BuildingView view = new();

    /// <summary>What the site will become, as a blue shape.</summary>
    private readonly BuildingView plan = new();

    public UIBuildingPicture() : base("hall-parts/sky")
    {
        Add(new Image("hall-parts/clouds") { Anchor = Anchor.Top, At = new Vector2(0, -24), Size = new Vector2(536, 150), Components = [new UIHover { Distance = 4 }] });
        Add(new Image("hall-parts/hills") { Anchor = Anchor.Bottom, At = new Vector2(0, 6), Size = new Vector2(548, 340) });
        Add(new Image("hall-parts/patch") { Anchor = Anchor.Bottom, At = new Vector2(0, 14), Size = new Vector2(536, 130) });
        Add(new Widget { Anchor = Anchor.Bottom, At = new Vector2(0, FootHeight), Size = Vector2.Zero, Children = [plan, view] });
    }

    public void Show(BuildingBase building)
    {
        view.Show(building.Type, building.Level, building.State);
        plan.SetActive(building.State == EBuildingState.NotBuild);
        if (!plan.IsActive)
            return;

        plan.Show(building.Type, level: 1, EBuildingState.Built);
        plan.Body.Cover = Blueprint;
    }

    protected override void Draw(Batch batch)
    {
        base.Draw(batch);
        Vector2 room = (DrawnArea.Size - new Vector2(24, FootHeight + 20)) / PixelsPerUnit;
        view.LocalScale = plan.LocalScale = new Vector2(MathF.Min(room.X / LeastRoom.X, room.Y / MathF.Max(view.Top, LeastRoom.Y)));
    }
}
