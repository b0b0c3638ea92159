using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// Commodore Waddle: lets penguins circle on an ellipse and releases them at the hero one by one, the last first. It outlives the step that
/// starts it; the penguins that still circle go with their caster.
/// </summary>
public sealed class Enemy6001SummonSkill1 : CharacterObjectBase
{
    /// <summary>Seconds from the spawn effects to the penguins.</summary>
    private const float ArrivalSeconds = 1.5f;

    private readonly CopyList<Enemy6001Skill1Object> listPenguin = new();
    private float? untilArrival;
    private float angle;

    public required EllipseObject EllipseObject { get; init; }

    /// <summary>Its template has an <see cref="Enemy6001Skill1Object"/>; the velocity is that after the release.</summary>
    public required SkillBullet Penguin { get; init; }

    public ValueConfigSearch PenguinNumber { get; init; } = new("[{0}]Squadron_Amount");

    /// <summary>Degrees a second on the ellipse.</summary>
    public ValueConfigSearch PenguinMoveSpeedInCharge { get; init; } = new("[{0}]Squadron_RotateSpeed");

    /// <summary>Degrees of turn between two releases.</summary>
    public ValueConfigSearch PenguinReleaseEachAngle { get; init; } = new("[{0}]Squadron_ReleaseAngle");

    public string VFX_Spawn { get; init; } = "VFX_SpawnEnemy";

    /// <summary>How many penguins circle.</summary>
    public int Waiting => listPenguin.Living.Count;

    public override void Play()
    {
        base.Play();
        (angle, untilArrival) = (0, ArrivalSeconds);

        foreach (int place in Places(Caster!))
        {
            EffectAbstract effect = GameObjectSpawner.Get<EffectAbstract>(VFX_Spawn);
            effect.Active(EllipseObject.Object);
            effect.Object.Teleport(EllipseObject.GetPosition(place));
        }
    }

    public override void Stop()
    {
        base.Stop();
        untilArrival = null;
        listPenguin.ReturnAll();
    }

    protected override void OnFixedUpdate(float step)
    {
        base.OnFixedUpdate(step);
        if (Caster is not { IsDead: false } caster)
        {
            Stop();
            return;
        }

        if ((untilArrival -= step) <= 0)
            Arrive(caster);

        if (Waiting > 0)
            Turn(step * PenguinMoveSpeedInCharge.For(caster), caster);
    }

    /// <summary>Whole degrees, so seven penguins leave one wider gap.</summary>
    private IEnumerable<int> Places(ActorBase caster)
    {
        int count = PenguinNumber.IntFor(caster);
        return Enumerable.Range(0, Math.Max(count, 0)).Select(index => index * (360 / count));
    }

    private void Arrive(ActorBase caster)
    {
        untilArrival = null;

        foreach (int place in Places(caster))
        {
            var penguin = (Enemy6001Skill1Object)Penguin.Spawn(caster, EllipseObject.GetPosition(place), place);
            (penguin.Path, penguin.CurrentAngle) = (EllipseObject, place);
            penguin.Play();
            listPenguin.Add(penguin);
        }
    }

    private void Turn(float degrees, ActorBase caster)
    {
        ActorBase? hero = GameController.Instance?.GetMainActor();
        IReadOnlyList<Enemy6001Skill1Object> circling = listPenguin.Living;
        for (int i = 0; i < circling.Count; i++)
            circling[i].Circle(degrees, hero);

        angle += degrees;
        if (angle <= PenguinReleaseEachAngle.For(caster))
            return;

        angle = 0;
        listPenguin.TakeLast().Release(hero);
    }
}
