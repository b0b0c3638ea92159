using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Queen Coralia: opens a turning ring of gates. After each turn by a fixed angle it stops, the gates swell, and each fires one bullet outwards.</summary>
public sealed class Enemy6003Skill3Task : SkillTask
{
    private const float GrowSeconds = 1;
    private const float SwellSeconds = 0.5f;
    private const float SwollenSize = 2;
    private const float SecondsBeforeShot = 0.6f;
    private const float SecondsAfterShot = 0.3f;

    /// <summary>The ring opens at its first event.</summary>
    public string AnimationSkillCharge { get; init; } = "attack/combo_1";

    public string AnimationSkillAttack { get; init; } = "attack/combo_1";

    public string AnimationSkillIdle { get; init; } = "attack/combo_1";

    /// <summary>Shown at each gate that fires; empty for none.</summary>
    public string VFX_Name { get; init; } = "";

    public required string VolleySound { get; init; }

    /// <summary>The address of a template with an <see cref="ObjectSpawnCharacterObjectCircle"/>, a follower and a rotator.</summary>
    public required string SpawnCircleObjectTemplate { get; init; }

    public required SkillBullet Bullet { get; init; }

    /// <summary>The point of the body that the ring follows.</summary>
    public required SceneObject Pos { get; init; }

    public ValueConfigSearch RadiusCircle { get; init; } = new("[{0}]Gates_Radius");

    public ValueConfigSearch NumberBulletCircle { get; init; } = new("[{0}]Gates_Amount");

    /// <summary>Degrees a second; negative turns clockwise.</summary>
    public ValueConfigSearch RotateCircleSpeed { get; init; } = new("[{0}]Gates_RotateSpeed");

    public ValueConfigSearch AngleEachShot { get; init; } = new("[{0}]Gates_Angle");

    /// <summary>Volleys in one cast.</summary>
    public ValueConfigSearch NumberCastSkill { get; init; } = new("[{0}]Gates_Volleys");

    public override void Check(SkillCheck check)
    {
        check.Animation(AnimationSkillCharge, StepAnimation.ATTACK_TRACKING);
        check.Animation(AnimationSkillAttack);
        check.Animation(AnimationSkillIdle);
        check.Template(SpawnCircleObjectTemplate);
        check.Template(VFX_Name);
        check.TurningSpeed(RotateCircleSpeed);
    }

    protected override async Task Act()
    {
        if (!TryGetTarget(out _))
            return;

        float speed = RotateCircleSpeed.For(Caster);
        StepAnimation charge = Play(AnimationSkillCharge);
        Queue(AnimationSkillIdle, isLoop: true);
        if (!await charge.UntilEvent())
            return;

        Ref<ObjectSpawnCharacterObjectCircle> ring = ReturnAtStepEnd(OpenRing());
        AtStepEnd(() => Tweens.Stop(this));
        Tweens.Count(this, 0, 1, GrowSeconds, size => ring.Value?.SetSize(size)).With(Ease.InCirc).On(Time);
        await Wait(GrowSeconds);

        ring.Value?.Rotate.Speed = new Stat(speed);
        ring.Value?.Rotate.Play();
        for (int volley = 0; volley < NumberCastSkill.IntFor(Caster); volley++)
        {
            await Wait(AngleEachShot.For(Caster) / MathF.Abs(speed));
            await PrepareAndShot(ring);
        }
    }

    private ObjectSpawnCharacterObjectCircle OpenRing()
    {
        ObjectSpawnCharacterObjectCircle ring = SkillBullet.Place<ObjectSpawnCharacterObjectCircle>(SpawnCircleObjectTemplate, Pos.Position);
        ring.Get<AutoFollowObject>().SetFollow(Pos);
        ring.SetCaster(Caster);
        ring.SetRadius(RadiusCircle.For(Caster));
        ring.SetPosition(Pos.Position);
        ring.SetSize(1);
        ring.SpawnItem(NumberBulletCircle.IntFor(Caster), 1, gate => gate.Object.SetParent(ring.Object, keepsWorldPlace: true));
        ring.SetSize(Vector2.Zero);
        return ring;
    }

    /// <summary>The ring is looked up anew after each wait, because the end of the room may have taken it.</summary>
    private async Task PrepareAndShot(Ref<ObjectSpawnCharacterObjectCircle> ring)
    {
        Play(AnimationSkillIdle, isLoop: true);
        ring.Value?.Rotate.PauseRotate();
        ResizeGates(ring, 1, SwollenSize);
        await Wait(SecondsBeforeShot);

        Play(AnimationSkillAttack);
        Queue(AnimationSkillIdle, isLoop: true);
        Caster.PlaySound(VolleySound);
        foreach (CharacterObjectBase gate in ring.Value?.Items ?? [])
        {
            Bullet.Release(Caster, gate.Position, GameUtility.GetAngle(gate.Forward));
            ShowEffect(VFX_Name, gate.Position);
        }

        await Wait(SecondsAfterShot);
        ring.Value?.Rotate.ResumeRotate();
        ResizeGates(ring, SwollenSize, 1);
    }

    private void ResizeGates(Ref<ObjectSpawnCharacterObjectCircle> ring, float from, float to) => Tweens.Count(this, from, to, SwellSeconds, size =>
    {
        IReadOnlyList<CharacterObjectBase> gates = ring.Value?.Items ?? [];
        for (int i = 0; i < gates.Count; i++)
            gates[i].SetSize(size);
    }).On(Time);
}
