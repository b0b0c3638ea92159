using System.Numerics;
using Engine;

namespace Viewer;

/// <summary>A plain colour behind the fight, which keeps it readable.</summary>
internal sealed class VeilGraphic : ViewGraphic
{
    public override void Draw(Batch batch) => batch.Rectangle(Matrix3x2.Identity, Camera.Main.DrawnArea, Tint);
}
