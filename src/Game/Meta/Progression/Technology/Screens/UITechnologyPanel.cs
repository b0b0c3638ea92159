using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The workshop: the blueprint with the technology tree, and the bench with the selected node.</summary>
public sealed class UITechnologyPanel : Panel
{
    private readonly TechSkillTalentService service;
    private readonly UITechSkillContainer container;
    private readonly UITechnologyInfoLayout informationLayout;
    private int currentId;

    public UITechnologyPanel(TechSkillTalentService service)
    {
        this.service = service;
        container = new UITechSkillContainer(service, () => currentId) { Grow = 1, Margin = new Edges(0, 0, 0, 14), Components = [new UITweenFadeMove { Offset = new Vector2(-300, 0) }] };
        informationLayout = new UITechnologyInfoLayout(service) { Components = [new UITweenFadeMove { Offset = new Vector2(300, 0) }] };
        Add(new UITiledWall("workshop/wall"), index: 0);
        Content = new Overlay
        {
            Children =
            [
                new Row { Anchor = Anchor.Fill, Align = Align.Stretch, Spacing = 8, Margin = new Edges(Kit.EdgeMargin, UIScreenBar.Room + 8, 12, 0), Children = [container, informationLayout] },
                new UIScreenBar(EResource.Quagmire, EResource.Gem),
            ],
        };
    }

    public override void Show()
    {
        OnSelectTechSkill(service.GetEntity(service.LastSkillUpgrade)?.Id ?? TechSkillTable.Root);
        base.Show();
        container.FocusOn(currentId);
    }

    protected override void OnEnabled()
    {
        Listen(EventKey.SelectTechSkill, OnSelectTechSkill);
        service.OnUpgradeTechSkillStart += OnUpgradeStart;
        service.OnUpgradeTechSkillDone += OnUpgradeDone;
        Undo(() =>
        {
            service.OnUpgradeTechSkillStart -= OnUpgradeStart;
            service.OnUpgradeTechSkillDone -= OnUpgradeDone;
        });
    }

    private void OnSelectTechSkill(int id)
    {
        currentId = id;
        if (service.GetEntity(id) is { } entity)
            informationLayout.Set(entity);
    }

    private void OnUpgradeStart(int id)
    {
        Sounds.Play("Research/Begin");
        OnSelectTechSkill(id);
        PanelManager.Instance?.NoteNewButtons();
    }

    private void OnUpgradeDone(int id)
    {
        Sounds.Play("Research/Done");
        OnSelectTechSkill(id);
        PanelManager.Instance?.NoteNewButtons();
        container.Celebrate(id);
    }
}
