/*
 * Plays an idle animation in a loop and answers a click with a sound and a second animation for
 * 1.4 seconds. Create assembles the whole figure with its collider and shadow.
 */
using System.Numerics;
using Game.Core;
using Game.Visuals;

namespace Game.Home;

/// <summary>Makes a figure of the home screen react to a click.</summary>
internal sealed class HomeActor(string idle, string answer, string sound) : Component, IPointerListener
{
    private const float Seconds = 1.4f;

    private bool isAnswering;

    private Figure Figure => field ??= Get<Figure>();

    /// <summary>
    /// The size is that of the clickable box. Its centre is raised by half the height, so a height
    /// of 2 covers 0 to 2 above the origin.
    /// </summary>
    public static SceneObject Create(string name, Vector2 size, HomeActor actor)
    {
        Figure figure = Figures.Create(name);
        figure.DrawLayer = DrawLayers.Hero;
        return new SceneObject(name)
        {
            LivesOn = TimeKind.Real,
            Layer = LayerId.Character,
            Components = [figure, actor, new BoxCollider(size.X, size.Y) { Offset = new Vector2(0, size.Y / 2), IsTrigger = true }],
            Children = [new SceneObject("Shadow") { Components = [new GroundShadow { Width = 2.4f }] }],
        };
    }

    void IPointerListener.OnPointerClick(Press press)
    {
        // Clicks during an answer are ignored, so answers do not overlap.
        if (!isAnswering)
            Run(Answer());
    }

    protected override void OnCreated() => Figure.Play(0, idle, loops: true);

    /// <summary>
    /// Disabling can cut the wait short; without this reset the figure would then ignore later
    /// clicks.
    /// </summary>
    protected override void OnDisabled() => isAnswering = false;

    private async Task Answer()
    {
        isAnswering = true;
        Sounds.Play(sound);
        Figure.Play(0, answer, loops: true);
        await Wait(Seconds);
        Figure.Play(0, idle, loops: true);
        isAnswering = false;
    }
}
