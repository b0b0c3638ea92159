using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Meta;

/// <summary>The selected node's name and icon, above the view for its state.</summary>
public sealed class UITechnologyInfoLayout : Column
{
    private readonly TechSkillTalentService service;
    private readonly Image icon = new() { Size = new Vector2(112) };
    private readonly Stack holder = new() { Grow = 1 };
    private Widget? currentView;
    private string title = "";

    public UITechnologyInfoLayout(TechSkillTalentService service)
    {
        this.service = service;
        Width = 620;
        Children =
        [
            new Plate("workshop/board")
            {
                Grow = 1,
                Width = 590,
                Children =
                [
                    new Column
                    {
                        Anchor = Anchor.Fill,
                        Margin = new Edges(40, 36, 40, 40),
                        Spacing = 4,
                        Children =
                        [
                            new Image("workshop/node") { Size = new Vector2(190), Children = [icon] },
                            new Label { Text = () => title, Style = TextStyle.Title },
                            holder,
                        ],
                    },
                ],
            },
            new Image("workshop/bench") { Size = new Vector2(620, 220), Margin = new Edges(0, -14, 0, 0) },
        ];
    }

    public void Set(TechSkillEntity entity)
    {
        title = entity.Title;
        icon.Show(ResourcesLoader.GetSprite(AtlasName.TechSkillTalent, entity.Icon));
        currentView?.SetActive(false);
        currentView?.Destroy();
        currentView = holder.Add(CreateView(entity, service.GetNode(entity.Id)));
    }

    private Widget CreateView(TechSkillEntity entity, SkillNode node) => node switch
    {
        _ when entity.MaxLevel == 0 => new Widget(),
        { IsAllocated: true } when service.IsUpgrading => new UITechnologyInfo_Upgrading(service),
        { IsAllocated: true, IsMaxLevel: true } => new UITechnologyInfo_MaxLevel(entity),
        _ => new UITechnologyInfo_CanUpgrade(service, entity, node),
    };
}
