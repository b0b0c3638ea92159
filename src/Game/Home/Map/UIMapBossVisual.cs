/*
 * Draws one boss stage as a round portrait with its number, a check once the reward is claimed and
 * a badge while it can be claimed. Ring, marks and label are functions over the stage's save,
 * while OnRefresh sets the greyness of the portrait. For an entrance the owner first sets
 * IsHeldBack and then calls Enter, which flares the light and lets the body spring up in it. A
 * click leads to the quest screen at the world of this stage.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Meta;
using Game.UI;

namespace Game.Home;

/// <summary>The marker of a boss above a gate, with its stage and the state of its reward.</summary>
public sealed class UIMapBossVisual : Widget, IPointerListener
{
    private readonly DungeonWorldStageSave save;
    private readonly DungeonSave progress = DataManager.Save.Dungeon;
    private readonly AbGameFeatureUnlock features = Host.Current.Get<AbGameFeatureUnlock>();
    private readonly Overlay body;
    private readonly WidgetEffect size;
    private readonly WidgetEffect flare;
    private readonly Image avatarBossImg = new() { Size = new Vector2(70), Anchor = Anchor.Center };

    public UIMapBossVisual(DungeonWorldStageSave save)
    {
        this.save = save;
        Name = $"Boss_{save.Dungeon}_{save.Stage}";
        Size = new Vector2(96, 126);
        // A world or stage that is not in the table falls back to index 0, so the marker still
        // asks for a portrait.
        int index = DataManager.Base.DungeonWorld.Get(save.Dungeon)?.Get(save.Stage)?.Index ?? 0;
        avatarBossImg.Show(UIDungeonWorldStageItem.AvatarOf(save.Dungeon, index));

        Image light = new(Kit.Glow) { Anchor = Anchor.Top, Size = new Vector2(150), IsGlow = true };
        flare = light.AddEffect();
        flare.Alpha = 0;
        body = new Overlay
        {
            Anchor = Anchor.Fill,
            Children =
            [
                new Plate { Picture = () => Frame, Anchor = Anchor.Top, Size = new Vector2(92), Children = [avatarBossImg] },
                new Image("ui-kit-4/check") { Anchor = Anchor.Top, Size = new Vector2(38), Margin = new Edges(64, 58, 0, 0), IsShown = () => save.IsClaimed },
                new Image(Kit.Badge) { Anchor = Anchor.Top, Margin = new Edges(64, -6, 0, 0), Size = new Vector2(34), IsShown = () => IsClaimable },
                new Label { Text = () => $"{save.Stage}", Style = TextStyle.Label, Anchor = Anchor.Bottom },
            ],
        };
        size = body.AddEffect();
        Children = [light, body];
    }

    /// <summary>Hidden until its entrance in the presentation of a new world.</summary>
    public bool IsHeldBack
    {
        // Only the body is hidden. The light lies beside it in Children, so its burst can show
        // while the boss is still held back.
        get => !body.IsVisible;
        set => body.IsVisible = !value;
    }

    /// <summary>The reward can be claimed, and the quest screen, which pays it, is open.</summary>
    private bool IsClaimable => !save.IsClaimed && features.IsOpen(EFeature.Quest) && save.IsReached(progress);

    private string Frame => save.IsClaimed || save.IsReached(progress) ? "ui-kit-4/ring.on" : "ui-kit-4/ring";

    /// <summary>The reward is claimed on the quest screen.</summary>
    void IPointerListener.OnPointerClick(Press press) =>
        GoalLocator.To(EFeature.Quest, home => home.LeaveFor<UIQuestPanel>(quests => quests.ShowWorld(save.Dungeon)));

    /// <summary>Appears in a burst of light after the given seconds.</summary>
    public void Enter(float after) => Run(Arrive(after));

    protected override void OnRefresh()
    {
        avatarBossImg.IsGrey = !save.IsReached(progress);
        avatarBossImg.Alpha = avatarBossImg.IsGrey ? 0.75f : 1;
    }

    private async Task Arrive(float after)
    {
        await Wait(after);
        flare.Scale = new Vector2(0.2f);
        // The share runs from 0 to 1, so the light grows from 0.3 to 1.8 times its size while its
        // alpha climbs to 1.
        Tweens.Count(this, 0, 1, 0.5f, share => (flare.Scale, flare.Alpha) = (new Vector2(0.3f + 1.5f * share), share));
        await Wait(0.5f);

        // The wait is as long as the flare, so the body appears when the light is brightest and
        // springs up while it fades.
        IsHeldBack = false;
        Tweens.Count(this, 0, 1, 0.3f, scale => size.Scale = new Vector2(scale)).With(Ease.OutBack);
        Tweens.Count(this, 1, 0, 0.4f, alpha => flare.Alpha = alpha);
        Sounds.Play($"{AddressableName.SFX_UI}sfx_new_boss_fly");
    }
}
