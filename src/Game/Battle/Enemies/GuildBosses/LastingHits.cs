namespace Game.Battle;

internal static class LastingHits
{
    extension(BulletSimpleDamageObject danger)
    {
        /// <summary>Lets an object hit repeatedly at an interval, without ending after a hit.</summary>
        public void KeepHitting(float interval)
        {
            danger.SetMaxHit(-1);
            danger.SetMaxHitToTarget(int.MaxValue);
            danger.Get<InvokeHitByTrigger>().SetIntervalTime(interval);
        }
    }
}
