namespace Game.Battle;

/// <summary>Hides the health bar of an actor that is teleporting.</summary>
internal static class HiddenHealthBar
{
    extension(ActorBase actor)
    {
        /// <summary>Until the handle is disposed. An actor without a bar is left alone.</summary>
        public IDisposable HideHealthBar()
        {
            HealthBarBase? bar = HealthBarHandler.Instance?.Get(actor);
            bar?.SetVisible(false);
            return new DisposeAction(() => bar?.SetVisible(true));
        }
    }
}
