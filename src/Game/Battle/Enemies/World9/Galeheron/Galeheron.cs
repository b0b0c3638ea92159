namespace Game.Battle;

/// <summary>The boss of stage 10, a heron knight. He throws knives to both sides before each dash across the room, later with rings in his wake.</summary>
internal static class Galeheron
{
    /// <summary>A dash ends 2.5 before the wall; the beak reaches a hero who waits there.</summary>
    private const float BeakReach = 2.3f;

    /// <summary>The box is as high as he is when he ducks for the dash.</summary>
    private static readonly EnemyBody Body = new("Galeheron", 1.6f, 2.5f) { Top = 4.7f, FigureScale = 0.9f };

    public static SceneObject Create()
    {
        SceneObject feet = new("Feet");
        EnemyBoss heron = new() { SoundData = EnemySounds.BossWithVoice("Galeheron/Voice") };
        SpreadBulletRepeatTask rings = new()
        {
            Bullet = BossObjects.Bullet(World9Shots.Gust, "Gale_"),
            BulletNumber = new("[{0}]Gale_Amount"),
            DelayBtwShot = new("[Enemy9001]Gale_Interval"),
            EventShoot = () => heron.PlaySound("Galeheron/Ring"),
        };

        return (EnemyFamilies.Boss(Body, Knives(), new BossSkill(1, "Dash", Dash(feet, "crouch")), new BossSkill(2, "Gale", Dash(feet, "crouch/gale", rings))) with
        {
            Actor = heron,

            // Only the knives reach the ledges, so they come in every second attack.
            Mind = EnemyMinds.SkillsInOrder(0, 1, 0, 2),
            Children = [feet, new SceneObject("Impacts") { Components = [new BossImpacts("")] }],
        }).Build();
    }

    private static BossSkill Knives() => new(0, "Knives",
        new ApproachTargetTask { Distance = new("[{0}]Knives_Distance"), LongestWalk = new("[{0}]Knives_Walk") },
        new DoubleThrowKnife9001Skill1
        {
            Bullet = BossObjects.Bullet(World9Shots.Knife, "Knives_"),
            BulletNumber = new("[{0}]Knives_Amount"),
            AngleBtwBulletCone = new("[{0}]Knives_Angle"),
            Pos = "arm.back/muzzle",
            Pos2 = "arm.front/muzzle",
            VFX_Name = World9Shots.MuzzleEffect,
            Meanwhile = [new PlaySoundTask("Galeheron/Knives")],
        });

    private static BaseTask[] Dash(SceneObject feet, string windUp, params BaseTask[] wake) =>
    [
        new ChargeFindDirectionTargetHorizontalTask { ChargeHolder = feet, Meanwhile = [new ActorSetAnimationTask(windUp), new PlaySoundTask("Galeheron/Charge")] },
        new SetBodyContactTask(hurts: false),
        new DashToTargetTask
        {
            Meanwhile = [new DashStrikeTask { Reach = BeakReach }, new ActorSetAnimationTask("dash") { IsLoop = true }, new PlaySoundTask("Galeheron/Dash"), .. wake],
        },
        new ActorStopMovementTask(),
        new ActorSetAnimationTask("skid") { AnimationCompleteToCompleteTask = true },
        new SetBodyContactTask(hurts: true),
    ];
}
