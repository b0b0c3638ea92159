/*
 * Builds a first scene with a pulsing picture and then hands over to the loading scene. Once
 * started, the loader sets the frame rate and a missing preference, then waits in GoOn before it
 * loads the next scene.
 */
using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.App;

/// <summary>Shows the game's emblem while the engine starts.</summary>
internal sealed class InitLoader : Component
{
    private const int TargetFps = 60;
    private const string Hdr = "HDR";

    public override TimeKind Time => TimeKind.Real;

    public static SceneObject Create() => new("First")
    {
        Components = [new InitLoader()],
        Children =
        [
            new Canvas
            {
                Children =
                [
                    new Fill(TextStyle.Ink),
                    new Image("emblem/badge") { Width = 420, Components = [new Pulse()] },
                ],
            },
        ],
    };

    protected override void OnStarted()
    {
        WindowState window = Host.Current.Window;
        // The higher of the two wins: 144 Hz gives 144, 30 Hz gives 60.
        window.TargetFrameRate = Math.Max(window.RefreshRate, TargetFps);
        Logger.Log($"{window.TargetFrameRate} {window.RefreshRate}hz");
        // Written only when absent, so a stored choice survives the next start.
        if (!Preferences.Has(Hdr))
            Preferences.Set(Hdr, 0);
        Run(GoOn());
    }

    private async Task GoOn()
    {
        await Wait(0.5f);
        SceneLoader sceneLoader = new(SceneKey.LOADING);
        sceneLoader.onSceneLoaded += loader => loader.Run(loader.ActiveScene());
    }

    /// <summary>Pulses, to show that the game is still running.</summary>
    private sealed class Pulse : Component
    {
        private WidgetEffect Effect => field ??= Get<Widget>().AddEffect();

        /// <summary>
        /// Keeps the scale between 0.97 and 1.03, since the sine stays within -1 and 1.
        /// </summary>
        protected override void OnUpdate(float delta) => Effect.Scale = new Vector2(1 + 0.03f * MathF.Sin(RealTime.Now.Within(Periods.Waves) * 3));
    }
}
