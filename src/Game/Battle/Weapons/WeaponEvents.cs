using Game.Data;

namespace Game.Battle;

/// <summary>What bullets tell on their way. <see cref="BattleEvents"/> has what comes before and after.</summary>
public static class WeaponEvents
{
    extension(EventKey)
    {
        /// <summary>The thrower, and the list to which listeners add modifiers for the saw.</summary>
        public static EventKey<ActorBase, List<ModifierSource>> OnBoomerangShoot => new(10016);

        /// <summary>A bullet is about to hurt somebody: listeners change the damage.</summary>
        public static EventKey<BulletBase, ModifierSource> BulletImpact => new(133);

        /// <summary>A spiral sets out: who launched it may still set its turns.</summary>
        public static EventKey<IMove> OnBulletMove => new(10000);

        /// <summary>A bullet has hit: whom, or nobody for a wall.</summary>
        public static EventKey<BulletBase, ITarget?> OnBulletImpact => new(10023);
    }
}
