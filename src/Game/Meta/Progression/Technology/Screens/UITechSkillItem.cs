using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Meta;

/// <summary>A brass node of the blueprint. A ring shows its level, and a cog turns behind it during its research.</summary>
public sealed class UITechSkillItem : UIBaseButton
{
    private readonly Sprite brass = Sprites.Get("workshop/node");
    private readonly Sprite ring = Sprites.Get("workshop/ring");
    private readonly Sprite cog = Sprites.Get("workshop/cog");
    private readonly Sprite chosen = Sprites.Get("workshop/chosen");
    private readonly TechSkillTalentService service;
    private readonly int id;
    private readonly Func<int> currentId;

    public UITechSkillItem(TechSkillTalentService service, int id, Func<int> currentId)
    {
        (this.service, this.id, this.currentId) = (service, id, currentId);
        Name = $"ButtonTech{id}";
        Look = ButtonLook.None;
        Size = brass.BoxSize;
        Padding = 0;
        Add(new HasUpgradeTechSkillNotifyCondition(id));
        Add(new Image($"{AtlasName.TechSkillTalent}/{service.GetEntity(id)!.Icon}") { Size = new Vector2(94) });
        Add(new Plate(Kit.Pill)
        {
            Size = new Vector2(96, 42),
            At = new Vector2(0, -88),
            Children = [new Label { Text = () => $"{Node.CurrentLevel}/{Node.MaxNodeLevel}", Style = TextStyle.Label, TintOf = () => Node.IsMaxLevel ? TextStyle.Small.Color : Color.White }],
        });
        Add(new UIBadge { At = new Vector2(-20, -20) });
    }

    public SkillNode Node => service.GetNode(id);

    /// <summary>Selects the node, except during a research, whose node stays selected.</summary>
    protected override void Action()
    {
        if (!service.IsUpgrading)
            Messenger.Broadcast(EventKey.SelectTechSkill, id);
    }

    protected override void OnRefresh()
    {
        base.OnRefresh();
        IsGrey = !Node.IsAllocated;
    }

    protected override void Draw(Batch batch)
    {
        if (service.IsUpgrading && service.LastSkillUpgrade == id)
            batch.Centered(cog, Vector2.Zero, degrees: (RealTime.Now * -40).Within(360));
        else if (currentId() == id)
            batch.Centered(chosen, Vector2.Zero, scale: 1 + 0.025f * MathF.Sin(RealTime.Now.Within(Periods.Waves) * 4));

        batch.Centered(brass, Vector2.Zero);
        float level = (float)Node.CurrentLevel / Math.Max(Node.MaxNodeLevel, 1);
        batch.Filled(ring, Matrix3x2.Identity, DrawnArea, level, FillWay.Clockwise, Node.IsMaxLevel ? Kit.Good : UITechSkillWires.Glow);
    }
}
