using Game.Core;

namespace Game.Battle;

/// <summary>Plays a sound on a source of its own, once or as a loop.</summary>
public sealed class SFXPlayer(SoundSource audioSource, string clip) : InstantTask
{
    public bool IsLoop { get; init; }

    protected override void Apply()
    {
        SoundController.Instance?.Play(audioSource, Sounds.Find(clip), IsLoop);
        if (IsLoop)
            IfCutShort(audioSource.Stop);
    }
}
