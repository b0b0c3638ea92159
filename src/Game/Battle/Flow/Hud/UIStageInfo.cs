/*
 * Shows a notice of each wave for two seconds and keeps the text of the countdown to the next one.
 * Battle events set the texts and the end time, and OnUpdate works out the fade and the pop from
 * the time left, then empties the notice. TimerText is only provided here, not drawn.
 */
using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>Announces each wave at the upper edge, where nobody jumps, and counts down to the next.</summary>
public sealed class UIStageInfo : Column
{
    private const float NoticeSeconds = 2;

    private static readonly Vector2 AtEdge = new(0, -12);

    /// <summary>The first wave is announced together with its stage.</summary>
    private static readonly Vector2 BelowBanner = new(0, -StageStartPanel.Reach);

    private readonly WidgetEffect pop;
    private double noticeEnd;

    public UIStageInfo()
    {
        Anchor = Anchor.Top;
        TouchMode = TouchMode.Transparent;

        Label wave = new() { Text = () => WaveText, Style = TextStyle.Huge with { Size = 58 }, IsShown = () => WaveText != "", Components = [new SeeThrough()] };
        pop = wave.AddEffect();
        Children = [wave];
    }

    public string WaveText { get; private set; } = "";

    /// <summary>Shown with the stage's title.</summary>
    public string TimerText { get; private set; } = "";

    protected override void OnEnabled()
    {
        WaveText = TimerText = "";
        Listen(EventKey.WaveStart, OnWaveStart);
        Listen(EventKey.WaveCountDown, OnWaveCountDown);
        Listen(EventKey.GameClear, _ => TimerText = "");
    }

    protected override void OnUpdate(float delta)
    {
        float left = (float)(noticeEnd - GameTime.Now);

        if (left <= 0)
            WaveText = "";

        // Opaque until the last quarter of a second: with 0.1 s left the alpha is 0.4.
        pop.Alpha = Math.Clamp(left / 0.25f, 0, 1);
        // The pop takes the first 0.3 s: with 1.85 s left, 0.15 s have passed and the curve is
        // read at 0.5.
        pop.Scale = new Vector2(Ease.OutBack.At(Math.Clamp((NoticeSeconds - left) / 0.3f, 0, 1)));
    }

    private void OnWaveStart(int wave, int totalWave)
    {
        // A stage with a single wave is not announced.
        if (totalWave == 1)
            return;

        TimerText = "";
        // The wave counts from zero: wave 1 of 5 reads 2/5.
        WaveText = $"{LocalizeText.GetLocalize("Common/Cooldown_Next_Wave")} {wave + 1}/{totalWave}";
        At = wave == 0 ? BelowBanner : AtEdge;
        noticeEnd = GameTime.Now + NoticeSeconds;
        Sounds.Play("World/Wave", 0.7f);
    }

    private void OnWaveCountDown(int seconds) =>
        TimerText = seconds < 1 ? "" : $"{LocalizeText.GetLocalize("Common/Cooldown_LeftTime_Wave").TrimEnd()} {seconds}s";
}
