/*
 * Lays the boss's broken mask and a ribbon over a veil, with a sound and confetti from SetUp. It
 * has no closing code of its own: the ContinuePrompt calls OnBack after its short wait, and
 * ShowBossClear waits until the panel is gone.
 */
using System.Numerics;
using Game.UI;

namespace Game.Battle;

/// <summary>Celebrates a defeated boss until the player goes on.</summary>
public sealed class BossClearPanel : Panel
{
    public BossClearPanel()
    {
        Add(new Veil(), index: 0);

        Content = new Overlay
        {
            Children =
            [
                new Stack
                {
                    // Sits on the stack so that the picture and ribbon grow as one, while the
                    // prompt outside it keeps its size.
                    Components = [new UITweenScale { FromScale = new Vector2(0.3f), IsFading = true }],
                    Children =
                    [
                        new Image(Kit.Rays) { Size = new Vector2(980), Alpha = 0.7f, At = new Vector2(0, 120), Components = [new Spinner { DegreesPerSecond = 24 }] },
                        new Image(Kit.Glow) { Size = new Vector2(760), At = new Vector2(0, 120) },
                        new Image("hud/mask.broken") { Size = new Vector2(330), At = new Vector2(0, 170) },
                        new UIRibbon { Key = "Battle/BossClear", At = new Vector2(0, -70), LocalScale = new Vector2(1.25f) },
                    ],
                },
                new ContinuePrompt(),
            ],
        };
    }

    public void SetUp()
    {
        Show();
        Sounds.Play("Jingle/Reward");
        Celebration.Confetti(this);
    }
}
