using System.Numerics;
using Game.Core;

namespace Game.Modes;

/// <summary>Moves the base's view inside the map: by dragging, or by the window's edges while something is carried.</summary>
public sealed class MultiCameraController(Bound2D boundary, DragCamera drag, SideScrollCamera scroll) : MonoSingleton<MultiCameraController>
{
    /// <summary>A wide window shows no more of the map's width than this share, so that there is always some way to drag.</summary>
    private const float WidestShare = 0.9f;

    /// <summary>How far from the view's edge <see cref="Reveal"/> keeps a place, in units.</summary>
    private const float RevealMargin = 4.5f;

    public ICameraMovement Current { get; private set; } = drag;

    public void ChangeCamera(ECameraMove type)
    {
        Current.Stop();
        Current = type == scroll.Type ? scroll : drag;
    }

    /// <summary>Scrolls sideways until a place is well inside the view.</summary>
    public void Reveal(Vector2 place)
    {
        Camera camera = Camera.Main;
        float reach = camera.ViewHalfWidth - RevealMargin;
        drag.GlideTo(camera.Position with { X = Math.Clamp(camera.Position.X, place.X - reach, place.X + reach) });
    }

    protected override void OnEnabled()
    {
        this.Listen<MoveBuildingEventArgs>(e => ChangeCamera(e.IsMoving ? ECameraMove.Scroll : ECameraMove.Drag));
        Camera.Main.Teleport(new Vector2(boundary.CenterX, FitView().Bottom));
    }

    protected override void OnUpdate(float delta) => Camera.Main.Teleport(Current.Move(Camera.Main.Position, FitView(), delta));

    /// <summary>Zooms so that the view lies within the map in a window of any shape.</summary>
    /// <returns>Where the middle of the view may lie.</returns>
    private Bounds FitView()
    {
        float halfWidth = Camera.Main.ViewHalfWidth = MathF.Min(boundary.Height * Screen.Aspect, boundary.Width * WidestShare) / 2;
        Vector2 room = Vector2.Max(new Vector2(boundary.Width - 2 * halfWidth, boundary.Height - 2 * halfWidth / Screen.Aspect), Vector2.Zero);
        return Bounds.Around(boundary.Center, room);
    }
}
