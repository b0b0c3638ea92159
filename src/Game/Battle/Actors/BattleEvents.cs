using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>The events of shots, hits and actors, which cards and passives listen to.</summary>
public static class BattleEvents
{
    extension(EventKey)
    {
        /// <summary>An actor has survived a hit by a weapon: attacker, defender.</summary>
        public static EventKey<ActorBase?, ActorBase> AttackEventByWeapon => new(4);

        public static EventKey<ActorBase?, ActorBase> CritDamage => new(102);

        /// <summary>
        /// An actor's health has reached 0: attacker, defender. <see cref="ActorBase.OnDie"/> follows a few steps later.
        /// </summary>
        public static EventKey<ActorBase?, ActorBase> KilledBy => new(103);

        public static EventKey<ActorBase?, ActorBase, float, DamageSource> DamageToHealth => new(104);

        /// <summary>Attacker, defender and a copy of the hit, which may still be changed and made critical.</summary>
        public static EventKey<ActorBase?, ActorBase, DamageSource> BeforeHit => new(108);

        /// <summary>The shooter, its bullet (null if a skill fires) and what listeners may change about the shot.</summary>
        public static EventKey<ActorBase, BulletBase?, ShotModifiers> PreFire => new(113);

        /// <summary>The battle's controller is created and waits for the run to start.</summary>
        public static EventKey<GameController> GameLoaded => new(115);

        public static EventKey<ActorBase> StopMovement => new(116);
        public static EventKey<ActorBase> ContinueMovement => new(117);
        public static EventKey CharacterLanded => new(118);

        /// <summary>The player has pressed a button of the battle.</summary>
        public static EventKey<EControlCode, ActorBase> PressKeyControl => new(122);

        public static EventKey<EControlCode, ActorBase> ReleaseKeyControl => new(123);
        public static EventKey PlayerTeleported => new(127);
        public static EventKey EnableControl => new(129);
        public static EventKey DisableControl => new(130);

        /// <summary>A hit went through: the copy that was dealt, and what delivered it.</summary>
        public static EventKey<DamageSource, IDamageDealer?> GetHit => new(132);

        /// <summary>An actor has entered: whether its health bar is shown, and the group of that bar (-1 for its own).</summary>
        public static EventKey<ActorBase, bool, int> ActorSpawn => new(135);

        /// <summary>An enemy arrives through a portal: its character type and the position.</summary>
        public static EventKey<ECharacterType, Vector2> ActorSpawnPortal => new(10009);

        /// <summary>The same with an effect of its own, by its address.</summary>
        public static EventKey<ECharacterType, Vector2, string> ActorSpawnPortalWithCustomVFX => new(10030);

        public static EventKey<ActorBase> JetPackTriggered => new(10007);
        public static EventKey JetPackReleased => new(10008);

        /// <summary>The player's controls are frozen (true) or released (false).</summary>
        public static EventKey<bool> FreezeTime => new(10010);

        /// <summary>Another hero has replaced the player's hero.</summary>
        public static EventKey<ActorBase> ChangePlayer => new(10011);

        /// <summary>The hero has finished dropping through a platform.</summary>
        public static EventKey CharacterDescend => new(10021);

        /// <summary>An immune actor has refused a hit: attacker, defender.</summary>
        public static EventKey<ActorBase?, ActorBase> ImmuneAttack => new(10024);

        /// <summary>An attack has ended.</summary>
        public static EventKey<ActorBase> OnAttack => new(10028);

        /// <summary>As <c>BeforeHit</c>, with the final damage.</summary>
        public static EventKey<ActorBase?, ActorBase, DamageSource> BeforeHit2 => new(10029);

        /// <summary>An actor has survived a hit by something else than a weapon.</summary>
        public static EventKey<ActorBase?, ActorBase> AttackEvent => new(10032);

        /// <summary>An enemy is about to release others, so the room is not clear yet.</summary>
        public static EventKey EnemyAllySpawn => new(10022);

        /// <summary>An actor is removed because its time is up.</summary>
        public static EventKey<ActorBase> AutoDestroyActor => new(10031);

        public static EventKey<ActorBase> OnCharacterJump => new(10034);

        /// <summary>The player's hero has come back to life.</summary>
        public static EventKey Action_Revive => new(30010);
    }
}

/// <summary>The buttons of the battle.</summary>
public enum EControlCode
{
    Jump = 0,
    Skill = 1,
}
