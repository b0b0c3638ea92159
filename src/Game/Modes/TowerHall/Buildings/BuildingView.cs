using Game.Data;
using Game.Visuals;

namespace Game.Modes;

/// <summary>The animated picture of a building: its site, its body at a level, scaffolding during work, or rubble.</summary>
public sealed class BuildingView : SceneObject
{
    /// <summary>The height at which the scaffolding is drawn, in units.</summary>
    private const float ScaffoldingHeight = 3.6f;

    /// <summary>Buildings are large, so a full white flash at every shot would strobe.</summary>
    private const float FlashStrength = 0.4f;

    private const float FlashSeconds = 0.14f;

    private SceneObject? parts;
    private float flash;

    /// <summary>Whether the hammer blows are audible. False for a second picture of the same building.</summary>
    public bool IsAudible { get; init; }

    public Figure Body { get; private set; } = null!;

    /// <summary>The height of all that is shown, in units.</summary>
    public float Top { get; private set; }

    public void Show(EBuilding type, int level, EBuildingState state, bool isFoe = false)
    {
        Replace(state is EBuildingState.NotBuild or EBuildingState.Building ? BuildingFigures.Site : BuildingFigures.NameOf(type, level));
        if (isFoe)
            Body.Wear(BuildingFigures.Foe);
        if (state is EBuildingState.Building or EBuildingState.Upgrading)
            AddScaffolding();
    }

    public void ShowRubble() => Replace(BuildingFigures.Rubble);

    public void Flash() => flash = 1;

    protected override void OnUpdate(float delta)
    {
        if (flash == 0)
            return;

        flash = MathF.Max(flash - delta / FlashSeconds, 0);
        Body.Cover = Color.White.WithAlpha(flash * FlashStrength);
    }

    private void Replace(string figure)
    {
        parts?.Destroy();
        parts = Add(new SceneObject("Parts"));
        Body = AddFigure(figure, order: 0);
        Top = Body.Skeleton.Box.Top * Renderer.ART_UNIT;
    }

    private void AddScaffolding()
    {
        Figure scaffolding = AddFigure(BuildingFigures.Scaffolding, order: 1);
        parts!.Add(new SceneObject("Dust") { Components = [BuildingEffects.Work()] });
        Top = MathF.Max(Top, ScaffoldingHeight);
        if (IsAudible)
            scaffolding.EventRaised += (_, _) => Sounds.Play("Hall/Hammer", scaffolding.IsVisible ? 1 : 0.3f);
    }

    private Figure AddFigure(string name, int order)
    {
        Figure figure = Figures.Create(name);
        (figure.DrawLayer, figure.Order) = (DrawLayers.Ground + 2, order);
        parts!.Add(new SceneObject(name) { Components = [figure] });
        figure.Play(0, "idle", loops: true);
        return figure;
    }
}
