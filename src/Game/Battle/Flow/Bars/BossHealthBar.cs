using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Battle;

/// <summary>The bar at the top of the screen with a boss's name and health. The part lost with each hit falls off.</summary>
public class BossHealthBar : HealthBarBase
{
    private const float Rim = 0.052f;
    private const float FadeSeconds = 0.4f;

    private readonly Sprite trough = Sprites.Get(Kit.BarTrough);
    private readonly Sprite hpBar = Sprites.Get(Kit.BarHealth);
    private readonly Sprite mask = Sprites.Get("ui-kit-4/boss.mask");
    private readonly TextLayout nameText = new(TextStyle.Title with { Size = 40 });
    private readonly TextLayout healthText = new(TextStyle.Number with { Size = 28 });
    private readonly List<HitDropEffect> chunks = [];
    private float lastShare;
    private float hit;
    private float opening;
    private bool isClosing;

    /// <summary>The parts that are currently falling.</summary>
    public IReadOnlyList<HitDropEffect> Chunks => chunks;

    protected override Vector2 Size => new(7, 0.46f);

    protected override Vector2 Place => Object.Position + new Vector2(0, (1 - Ease.OutBack.At(opening)) * 2);

    /// <summary>The bar stays while the boss teleports or hides.</summary>
    protected override bool HasSubject => true;

    public override void SetUp(ActorBase actor)
    {
        base.SetUp(actor);
        lastShare = Share;

        if (DataManager.Base.BossIntro.Get(actor.Object.TemplateId) is { } boss)
            nameText.Set(LocalizeText.GetLocalize(boss.Name).ToUpperInvariant().AsSpan());
    }

    /// <summary>Slides out of the screen first.</summary>
    public override void Hide()
    {
        isClosing = true;

        if (!IsEnabled)
            base.Hide();
    }

    protected override void OnLateUpdate(float delta)
    {
        opening = Math.Clamp(opening + (isClosing ? -delta : delta) / FadeSeconds, 0, 1);
        hit = MathF.Max(hit - delta * 8, 0);
        chunks.RemoveAll(static chunk => chunk.IsOver);

        if (Share < lastShare)
        {
            chunks.Add(new HitDropEffect(Share, lastShare, RealTime.Now));
            hit = 1;
        }

        lastShare = Share;

        if (isClosing && opening == 0)
            base.Hide();
    }

    protected override void Draw(Batch batch, Bounds area)
    {
        Bounds inner = area.GrownBy(-Rim);
        batch.NineSlice(trough, Matrix3x2.Identity, area, Color.White);
        batch.Filled(hpBar, Matrix3x2.Identity, inner, Share, FillWay.Right, Color.White);

        foreach (HitDropEffect chunk in chunks)
            chunk.Draw(batch, inner);

        Vector2 tip = new(inner.Left + inner.Size.X * Share, inner.Centre.Y);
        batch.Ellipse(Matrix3x2.Identity, Bounds.Around(tip, new Vector2(0.5f, 0.9f) * hit), Color.White, Color.White.WithAlpha(0), isGlow: true);

        Vector2 maskPlace = new(area.Left - 0.16f, area.Centre.Y);
        batch.Image(mask, Matrix3x2.CreateRotation(hit * 0.12f, maskPlace), Bounds.Around(maskPlace, mask.BoxSize / 92), Color.White);

        Phrase health = $"{(int)Actor.GetHealthPoint():#,0}";
        healthText.Set(health);
        batch.Text(healthText, Matrix3x2.CreateTranslation(area.Centre));
        batch.Text(nameText, Matrix3x2.CreateTranslation(area.Centre + new Vector2(0, 0.54f)));
    }
}
