namespace Game.Battle;

/// <summary>Gives the hero a <see cref="Jetpack"/>.</summary>
public sealed class RocketCatPassive : AbstractBuff
{
    private readonly Jetpack jetpack = new();

    public override void Play()
    {
        if (Caster.MoveHandler is { } move && !move.AddOns.Contains(jetpack))
            move.AddAddOn(jetpack);
    }

    protected override void OnDestroyed()
    {
        Caster.MoveHandler?.RemoveAddOn(jetpack);
        base.OnDestroyed();
    }
}
