namespace Game.Battle;

/// <summary>Plays the sounds of a boss's attacks by name, through the boss's own sound handler.</summary>
internal static class BossSounds
{
    extension(ActorBase boss)
    {
        public void PlaySound(string name) => boss.SoundHandler?.PlayOneShot(Sounds.Find(name), 1);

        /// <summary>Loops a sound until the result is disposed.</summary>
        public IDisposable LoopSound(string name)
        {
            boss.SoundHandler?.PlayLoop(Sounds.Find(name), 1);
            return new DisposeAction(() => boss.SoundHandler?.Stop());
        }
    }
}
