using Game.Battle;
using Game.UI;

namespace Game.Modes;

/// <summary>A straw figure that stands still and takes hits. The damage tracker is open while it lives.</summary>
public sealed class DummyActor : EnemyBase
{
    public const string Id = "Dummy";

    private UIDummyTrackerEvent? panel;

    public static SceneObject Create() => new EnemyTemplate(new EnemyBody(Id, 1.1f, 1.9f) { Top = 2.4f }, new BehaviourTree(new SequenceNode()))
    {
        Actor = new DummyActor(),
        States = [new ActorIdleState()],
        Contact = null,
    }.Build();

    public override void OnDead()
    {
        panel?.Close();
        base.OnDead();
    }

    protected override void SetUp()
    {
        if (PanelManager.Instance != null)
            panel = PanelManager.Open<UIDummyTrackerEvent>();
        base.SetUp();
    }

    protected override void OnDestroyed()
    {
        panel?.Close();
        base.OnDestroyed();
    }
}
