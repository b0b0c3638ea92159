/*
 * Builds the camp in its constructor: a backdrop, the fire and the hero on one ground line, and
 * two doors from the same Door helper. A click on a door runs LeaveFor with the panel behind it.
 * After construction the panel holds no state of its own.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The camp, with one door to the shaft and one to the workshop.</summary>
public sealed class UIMiningAndTechPanel : Panel
{
    private const int Forest = 1;
    private const float Ground = -330;

    public UIMiningAndTechPanel(UserSave user)
    {
        // Half the figure's height above the ground line, which puts the feet on it.
        UIPlayerActor hero = new() { FigureHeight = 220, At = new Vector2(-110, Ground + 110) };
        hero.Show(user.Hero);
        // Subtracting the fire's own ground level, -330 + 36 = -294, lays its turf on the panel's
        // ground line. The backdrop is inserted at index 0 afterwards and so ends up behind the
        // fire.
        Add(new UICampfire { At = new Vector2(110, Ground - UICampfire.Ground), Components = [new UITweenFadeMove()] }, index: 0);
        Add(new UIWorldBackdrop(Forest) { Tint = Color.Hex("7CB8CC") }, index: 0);
        UIBaseButton shaft = Door("ButtonMining", "camp/shaft", "Quagmire/Title", -1, new HasResourceNotifyCondition(EResource.Hoek, MineFeature.PicksForDot), () => LeaveFor<UIMiningPanel>());
        shaft.IsDefault = true;
        Content = new Overlay
        {
            Children =
            [
                shaft,
                Door("ButtonTechnology", "camp/workshop", "TechSkillTalent/Title", 1, new HasUpgradeTechSkillNotifyCondition(), () => LeaveFor<UITechnologyPanel>()),
                new Stack { Children = [hero], TouchMode = TouchMode.Transparent, Components = [new UITweenFadeMove()] },
                new UIScreenBar(EResource.Hoek, EResource.Quagmire),
            ],
        };
    }

    private UIBaseButton Door(string name, string picture, string title, int side, NotifyCondition news, Func<Task> open)
    {
        // The side is -1 for left and 1 for right. It sets both the place and the slide: the left
        // door stands at x = -540, y = -330 + 320 = -10, with an offset of -200.
        Vector2 size = new(760, 640);
        UIBaseButton door = new() { Name = name, Look = ButtonLook.None, Size = size, Padding = 0, At = new Vector2(side * 540, Ground + size.Y / 2), Clicked = () => Run(open()) };
        door.Add(news);
        door.Add(new UITweenFadeMove { Offset = new Vector2(side * 200, 0) });
        door.Add(new Image(picture) { Size = size });
        door.Add(new Plate("Quagmire/beam")
        {
            Size = new Vector2(460, 96),
            At = new Vector2(0, -size.Y / 2 - 60),
            Children = [new Label { Key = title, Style = TextStyle.Title with { Size = 52 } }, new UIBadge()],
        });
        return door;
    }
}
