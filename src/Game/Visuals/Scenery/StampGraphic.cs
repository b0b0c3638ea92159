namespace Game.Visuals;

/// <summary>Draws many fixed pictures, such as the tiles of a room, without an object for each.</summary>
public sealed class StampGraphic(Stamp[] stamps) : ViewGraphic
{
    public override void Draw(Batch batch)
    {
        Bounds view = Camera.Main.DrawnArea.MovedBy(-Position);
        float time = Clock.Now.Within(Periods.Waves);
        foreach (ref readonly Stamp stamp in stamps.AsSpan())
            stamp.Draw(batch, view, Object.DrawMatrix, time);
    }
}
