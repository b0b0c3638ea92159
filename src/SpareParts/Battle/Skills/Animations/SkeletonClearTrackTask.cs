namespace Game.Battle;

/// <summary>Clears one track of a figure.</summary>
/// <param name="track">Its number.</param>
/// <param name="figure">Null for the first figure below the chain's object.</param>
public sealed class SkeletonClearTrackTask(int track, Figure? figure = null) : InstantTask
{
    protected override void Apply() => (figure ?? Runner.Object.FindBelow<Figure>())?.Clear(track);
}
