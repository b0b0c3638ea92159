namespace Game.Battle;

internal static class LastingHits
{
    extension(BulletSimpleDamageObject danger)
    {
        /// <summary>Lets an object hit again and again, so many seconds apart, without ending by it.</summary>
        public void KeepHitting(float interval)
        {
            danger.SetMaxHit(-1);
            danger.SetMaxHitToTarget(int.MaxValue);
            danger.Get<InvokeHitByTrigger>().SetIntervalTime(interval);
        }
    }
}
