using Game.Data;

namespace Game.Battle;

/// <summary>Events of bullets in flight. <see cref="BattleEvents"/> has those before launch and after the damage.</summary>
public static class WeaponEvents
{
    extension(EventKey)
    {
        /// <summary>Sent with the shooter and a list to which listeners add modifiers of the saw's values.</summary>
        public static EventKey<ActorBase, List<ModifierSource>> OnBoomerangShoot => new(10016);

        /// <summary>Sent before a bullet deals damage. Listeners may change the damage.</summary>
        public static EventKey<BulletBase, ModifierSource> BulletImpact => new(133);

        /// <summary>Sent when a spiralling bullet starts. The weapon that fired it sets its rotation then.</summary>
        public static EventKey<IMove> OnBulletMove => new(10000);

        /// <summary>Sent after each hit of a bullet, with the target; null for a wall.</summary>
        public static EventKey<BulletBase, ITarget?> OnBulletImpact => new(10023);
    }
}
