namespace Game.Battle;

/// <summary>When Nightbriar dies, the roots of her room shrivel and the stars return to its sky.</summary>
public sealed class FreeRoomOnDead : CharacterBehaviour
{
    public override void OnDead(ActorBase actor)
    {
        if (Enemy11003_TangledRootPack.Instance is not { } pack)
            return;

        foreach (Enemy11003_TangledRoot root in pack.Roots)
            root.Wither();
        if (pack.Find<ReturningStars>() == null)
            pack.Object.Add(new ReturningStars());
    }
}
