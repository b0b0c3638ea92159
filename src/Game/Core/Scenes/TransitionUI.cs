using System.Numerics;

namespace Game.Core;

/// <summary>Covers and uncovers the whole screen, and blocks input meanwhile.</summary>
public abstract class TransitionUI : Widget
{
    private int run;

    protected TransitionUI()
    {
        Anchor = Anchor.Fill;
        TouchMode = TouchMode.Blocked;
        IsActive = false;
    }

    /// <summary>How much of the screen is covered, from 0 to 1.</summary>
    public float Cover { get; private set; }

    protected Color Colour { get; private set; }

    protected bool IsReleasing { get; private set; }

    public Task Trigger(Color colour, float duration)
    {
        Colour = colour with { A = 255 };
        IsReleasing = false;
        SetActive(true);
        return Play(duration, static passed => passed);
    }

    public async Task Release(float duration)
    {
        IsReleasing = true;

        if (await Play(duration, static passed => 1 - passed))
            SetActive(false);
    }

    /// <summary>Returns false when a newer transition has replaced this one.</summary>
    private async Task<bool> Play(float duration, Func<float, float> coverAt)
    {
        int mine = ++run;

        for (float time = 0; time < duration; time += RealTime.Delta)
        {
            Cover = coverAt(time / duration);
            await NextFrame();

            if (run != mine)
                return false;
        }

        Cover = coverAt(1);
        return true;
    }
}

/// <summary>Fades to a colour and back.</summary>
public sealed class BasicFadeScreen : TransitionUI
{
    protected override void Draw(Batch batch) => batch.Rectangle(Matrix3x2.Identity, Area, Colour.WithAlpha(Cover));
}
