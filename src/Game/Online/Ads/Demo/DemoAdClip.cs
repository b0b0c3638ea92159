using System.Numerics;
using Game.Visuals;

namespace Game.Online;

/// <summary>
/// A small stage for a demo ad, with a world's landscape and the game's own figures. Positions are world units, with the
/// floor at height 0. It covers the window in every shape.
/// </summary>
public abstract class DemoAdClip : Widget
{
    /// <summary>The figures are this much larger than in a battle, so the stage is about 9 units wide.</summary>
    private const float Zoom = 2.2f;
    private const float FloorHeight = -3.2f;
    private const float ShotSpeed = 13;

    private readonly SceneObject floor = new("Floor") { LocalPosition = new Vector2(0, FloorHeight), LocalScale = new Vector2(Zoom) };

    protected DemoAdClip(int world)
    {
        Size = Screens.DesignSize;
        foreach (string layer in (string[])["far", "mid", "near"])
            Add(new Image($"world{world}-{layer}") { Anchor = Anchor.Fill, IsStretched = true });

        Add(floor);
        for (int x = -5; x < 5; x++)
        {
            Picture($"world{world}-tiles/top", new Vector2(x + 0.5f, -0.5f));
            Picture($"world{world}-tiles/fill", new Vector2(x + 0.5f, -1.5f));
        }
    }

    /// <summary>The key of the text above the clip.</summary>
    public abstract string Headline { get; }

    /// <summary>The script; it should end shortly before the ad does.</summary>
    protected abstract Task Play();

    protected override void OnStarted() => Run(Play());

    protected override void OnRefresh()
    {
        Vector2 ratio = Screens.Current.Size / Screens.DesignSize;
        LocalScale = new Vector2(Math.Max(ratio.X, ratio.Y));

        // A narrow window cuts off the sides of the landscape, but no figure.
        floor.LocalScale = new Vector2(Zoom / Math.Max(ratio.Y, 1));
    }

    /// <summary>Puts a figure on the floor, looking towards the middle.</summary>
    protected Figure Actor(string name, float x, string clip, float size = 1)
    {
        Figure figure = Figures.Create(name);
        floor.Add(new SceneObject(name) { LocalPosition = new Vector2(x, 0), LocalScale = new Vector2(size), FacesLeft = x > 0, Components = [figure] });
        figure.Play(0, clip, loops: true);
        return figure;
    }

    protected SceneObject Picture(string sprite, Vector2 place, float size = 1) =>
        floor.Add(new SceneObject(sprite) { LocalPosition = place, LocalScale = new Vector2(size), Components = [new SpriteGraphic(sprite)] });

    /// <summary>Moves in a straight line, or in an arc of the given height.</summary>
    protected Tween Move(SceneObject thing, Vector2 to, float seconds, float arc = 0)
    {
        Vector2 from = thing.LocalPosition;
        return Tweens.Count(this, 0, 1, seconds, share => thing.LocalPosition = Vector2.Lerp(from, to, share) + new Vector2(0, 4 * arc * share * (1 - share)))
            .With(Ease.Linear);
    }

    /// <summary>Fires one shot, and completes when it has hit.</summary>
    protected async Task Shoot(Figure hero, string gun, Figure target)
    {
        Vector2 muzzle = hero.Object.LocalPosition + hero.PlaceOf("muzzle", Matrix3x2.Identity, Renderer.ART_UNIT).Position;
        Vector2 hit = muzzle with { X = target.Object.LocalPosition.X - 0.3f };
        hero.Play(1, "attack/normal");
        Run(Flash(muzzle, 0.8f, $"shots/flash.{gun}.1", $"shots/flash.{gun}.2"));

        SceneObject shot = Picture($"shots/shot.{gun}", muzzle);
        await Until(Move(shot, hit, Vector2.Distance(muzzle, hit) / ShotSpeed));
        shot.Destroy();
        target.Flash();
        Run(Flash(hit, 0.7f, "effects/hit"));
    }

    protected void Explode(Vector2 place, float size) => Run(Flash(place, size, [.. Enumerable.Range(1, 6).Select(static frame => $"effects/boom.{frame}")]));

    /// <summary>Throws a picture in an arc onto the floor, where it stays.</summary>
    protected void Toss(string sprite, Vector2 from, float x, float size, float arc)
    {
        SceneObject thing = Picture(sprite, from, size);
        Move(thing, new Vector2(x, 0.17f), 0.75f, arc).Then(() => Move(thing, thing.LocalPosition, 0.25f, arc: 0.2f));
    }

    protected void Quake() => Tweens.Count(this, 1, 0, 0.4f, left => floor.LocalPosition = new Vector2(0, FloorHeight + 0.2f * left * MathF.Sin(left * 25)));

    private async Task Flash(Vector2 place, float size, params string[] frames)
    {
        foreach (string frame in frames)
        {
            SceneObject picture = Picture(frame, place, size);
            await Wait(0.05f);
            picture.Destroy();
        }
    }
}
