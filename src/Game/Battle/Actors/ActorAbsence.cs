using Game.Visuals;

namespace Game.Battle;

/// <summary>Takes an actor out of the fight without moving it.</summary>
internal static class ActorAbsence
{
    extension(ActorBase actor)
    {
        /// <summary>The actor can be neither seen, targeted nor hurt until the result is disposed.</summary>
        public IDisposable Vanish()
        {
            Graphic[] pictures = [.. actor.Object.FindAllBelow<Graphic>(withInactive: true).Where(static picture => picture is Figure or GroundShadow)];
            IDisposable targeting = actor.Locks.Targeting.Hold();
            IDisposable damage = actor.Locks.Damage.Hold();

            Array.ForEach(pictures, static picture => picture.IsOn = false);
            return new DisposeAction(() =>
            {
                Array.ForEach(pictures, static picture => picture.IsOn = true);
                targeting.Dispose();
                damage.Dispose();
            });
        }

        /// <summary>Like <c>Vanish</c>; its health bar goes too, and shots pass through the place where it was.</summary>
        public IDisposable GoUnderground()
        {
            SceneObject? hitBox = actor.Object.FindBelow<HitBox>()?.Object;
            IDisposable absence = actor.Vanish();
            IDisposable? bar = actor is EnemyBoss ? null : actor.HideHealthBar();

            hitBox?.SetActive(false);
            return new DisposeAction(() =>
            {
                hitBox?.SetActive(true);
                bar?.Dispose();
                absence.Dispose();
            });
        }
    }
}
