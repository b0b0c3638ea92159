namespace Game.Battle;

/// <summary>Plays the step sounds of a running actor, alternating between two.</summary>
public sealed class Footsteps : Component
{
    private const float Volume = 0.35f;

    private static readonly string[] Steps = ["Hero/Step1", "Hero/Step2"];

    private int count;

    protected override void OnCreated() => Get<Figure>().EventRaised += (_, name) =>
    {
        if (name == "step")
            Core.SoundController.Instance?.PlayOneShot(Sounds.Find(Steps[count++ % Steps.Length]), Volume);
    };
}
