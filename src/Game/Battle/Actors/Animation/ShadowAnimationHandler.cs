namespace Game.Battle;

/// <summary>The poses of a hero's shadow: covered in ice blue, behind the hero, and with eyes that stay open.</summary>
public sealed class ShadowAnimationHandler : PlayerAnimationHandler
{
    private static readonly Color Ice = Color.Hex("3FA9FF").WithAlpha(0.5f);

    protected override bool Blinks => false;

    public override void SetUp(Character character)
    {
        base.SetUp(character);

        if (Anim is { } figure)
            (figure.Cover, figure.Order) = (Ice, -8);
    }
}
