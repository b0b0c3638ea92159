namespace Game.Battle;

/// <summary>Lets the roots of the room shrivel when their owner dies.</summary>
public sealed class WitherRootsOnDead : CharacterBehaviour
{
    public override void OnDead(ActorBase actor)
    {
        foreach (Enemy11003_TangledRoot root in Enemy11003_TangledRootPack.Instance?.Roots ?? [])
            root.Wither();
    }
}
