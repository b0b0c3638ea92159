namespace Game.Battle;

/// <summary>The wood boss, a pipe organ of bamboo. He hops after the hero, and each later attack is another tune.</summary>
internal static class Bamboom
{
    private static readonly EnemyBody Body = new("Bamboom", 2.3f, 3.2f) { Top = 4.8f };

    public static SceneObject Create() => (EnemyFamilies.Boss(Body, Hop(), Canes(), Gourds(), Harvest()) with
    {
        Actor = new BossGuild { SoundData = EnemySounds.BossWithVoice("Bamboom/Voice") },
        Animation = new BossAnimationHandler { AttackAnim = "" },
        Coins = BossGuild.CoinsPerFall,
        Children = [new SceneObject("Impacts") { Components = [new BossImpacts(BossSkill.Grounding, "leg.front", "leg.back")] }],
    }).Build();

    private static BG_WoodSkill3 Hop()
    {
        ActorJumpToTargetTask flight = new() { DurationJump = new("[{0}]Hop_Duration"), Height = 3.4f };
        GroundShockTask shock = new() { Animation = BossSkill.Grounding, Radius = new("[{0}]Hop_Radius"), Dmg = new("[{0}]Hop_Dmg") };
        return new(0, "Hop",
            new TimedWindUpTask("jump/start", new("[{0}]Hop_Warning"), "Bamboom/Creak"),
            new MarkLandingTask(flight, shock.Radius) { BodyWidth = Body.Width, Meanwhile = [new PlaySoundTask("Bamboom/Hop")] },
            new SetBodyContactTask(hurts: false),
            flight,
            shock,
            new SetBodyContactTask(hurts: true),
            new ActorLookAtTargetTask(),
            new TimedWindUpTask("blow/start", new("[{0}]Hop_BlowWarning"), "Bamboom/Creak"),
            new BG_WoodSkill2
            {
                Bullet = BossObjects.Bullet(GuildBossShots.Leaf, "Hop_"),
                BulletNumber = new("[{0}]Hop_Leaves"),
                BulletDelayBtwShot = new("[{0}]Hop_LeafDelay"),
                TrackAnimation = 0,
                Pos = "head/muzzle",
                Meanwhile = [new PlaySoundTask("Bamboom/Blow")],
            });
    }

    private static BossGuildMultiTaskSkill Canes() => new(1, "Canes",
        new TimedWindUpTask("aim/start", new("[{0}]Canes_Warning"), "Bamboom/Creak"),
        new BG_WoodSkill1
        {
            Bullet = BossObjects.Bullet(GuildBossShots.Dart, "Canes_"),
            BulletPos = ["gun.low/muzzle", "gun.middle/muzzle", "gun.high/muzzle"],
            AnimationSkill = "aim",
            TrackAnimation = 0,
            VFX_Name = "VFX_Enemy_Muzzle",
            Meanwhile = [new PlaySoundTask("Bamboom/Darts")],
        });

    private static BossGuildMultiTaskSkill Gourds() => new(2, "Gourds", Tune("Gourds_"));

    private static BossGuildMultiTaskSkill Harvest() => new(3, "Harvest", [.. Tune("Harvest_"), new FollowUpTask()]);

    private static BaseTask[] Tune(string keys) =>
    [
        new TimedWindUpTask("tune/start", new($"[{{0}}]{keys}Warning"), "Bamboom/Chord"),
        new BG_WoodSkill4
        {
            Bullet = BossObjects.Bullet(GuildBossShots.Gourd, keys),
            BulletNumber = new($"[{{0}}]{keys}Count"),
            BulletDelayBtwShot = new($"[{{0}}]{keys}Delay"),
            HeightBomb = new($"[{{0}}]{keys}Height"),
            AnimationSkill = "tune",
            TrackAnimation = 0,
        },
    ];
}
