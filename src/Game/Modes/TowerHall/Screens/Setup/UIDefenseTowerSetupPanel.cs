/*
 * Lets the player arrange a tower's defenders and save the result on request. Show fills the tray
 * from the tower's current level. Dragging a handle raises SelectMinionAllyEventArgs, and the drop
 * comes back to OnDrop; Enter goes straight to PlaceNearTower. Both ways of adding end in Place,
 * which changes the figures and tower.Minions and notes the change in IsSavable. SaveSetup passes
 * the placements to the service, and ResetArmy brings the figures back to the saved state after a
 * save or when the panel is left.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Modes;

/// <summary>
/// The tray from which defenders are carried into the base. Changes affect only the figures until they are saved;
/// closing restores the saved defenders.
/// </summary>
public sealed class UIDefenseTowerSetupPanel : Panel
{
    private const float TrayHeight = 176;

    private readonly TowerHallModeService service;
    private readonly Row enemyPlaceHolder = new() { Spacing = 10 };
    private readonly FilledText minionLeftTxt = new("TowerHall/Title_EnemyLeft");
    private readonly FilledText minionUnlockTxt = new("TowerHall/Title_MonsterUnlock_Count");
    private DefenseTowerBuilding tower = null!;
    /// <summary>
    /// The greatest number of defenders at the tower's level. It is 0 if the level has no
    /// MinionSpawnProperty; the tray is then empty and the count is shown in the warning colour.
    /// </summary>
    private int limit;

    public UIDefenseTowerSetupPanel(TowerHallModeService service)
    {
        this.service = service;
        Content = new Overlay
        {
            Children =
            [
                new Plate(Kit.Pill)
                {
                    Anchor = Anchor.Top, At = new Vector2(0, -28), TouchMode = TouchMode.Transparent, Components = [new UITweenFadeMove { Offset = new Vector2(0, 120) }],
                    Children = [new Label { Text = InputHint.Of("TowerHall/Title_SetupHint"), Style = TextStyle.Body, Margin = new Edges(36, 16, 36, 18) }],
                },
                Tray(),
            ],
        };
    }

    /// <summary>Something was placed, moved or removed since the last save.</summary>
    public bool IsSavable { get; private set; }

    public void Show(DefenseTowerBuilding building)
    {
        tower = building;
        MinionSpawnProperty? allowed = tower.CurrentLevel.Find<MinionSpawnProperty>();
        limit = allowed?.MaxSpawnPerMap ?? 0;
        foreach (EnemySkinEntity skin in allowed?.Skins ?? [])
        {
            // The delegates capture this pass's skin, and CanAdd is asked again whenever the state
            // is needed, so a handle follows the room left at the tower.
            enemyPlaceHolder.Add(new UIButtonMinionPropertyDetail(skin)
            {
                IsEnabled = () => tower.CanAdd(skin),
                Refused = static () => PanelManager.ShowToast(LocalizeText.GetLocalize("TowerHall/NoRoom"), seconds: 2),
                Taken = () => Take(skin),
                Chosen = () => PlaceNearTower(skin),
            });
        }

        Show();
        this.Listen<DropMinionAllyEventArgs>(OnDrop);
        WhenLeft(ResetArmy);
    }

    public override void OnUpdate()
    {
        // The keys remove the last defender in the list, but not while something is being carried.
        // The test of the count guards the index from the end, which would throw on an empty list.
        if (IsOpen && InteractiveMgr.Instance?.Current == null && (Input.WasPressed(Key.Delete) || Input.WasPressed(Key.Backspace)) && tower.Minions.Count > 0)
            Remove(tower.Minions[^1]);
    }

    private Plate Tray() => new(Kit.Panel)
    {
        Name = "Tray",
        Anchor = Anchor.BottomEdge,
        Height = TrayHeight,
        Margin = new Edges(Kit.EdgeMargin, 0, Kit.EdgeMargin, 12),
        Components = [new UITweenFadeMove { Offset = new Vector2(0, -TrayHeight) }],
        Children =
        [
            new EmptyGraphicRaycast(),
            new Row
            {
                Anchor = Anchor.Fill,
                Margin = new Edges(30, 22, 40, 28),
                Spacing = Kit.Gap,
                Children =
                [
                    new Column
                    {
                        Width = 210,
                        Children =
                        [
                            new Label
                            {
                                Name = "Count", Text = () => minionLeftTxt.With(tower.Minions.Count, limit), Style = TextStyle.Label, MaxWidth = 210,
                                TintOf = () => tower.Minions.Count < limit ? Color.White : Kit.Bad,
                            },
                            new Label { Text = () => minionUnlockTxt.With(enemyPlaceHolder.Children.Count), Style = TextStyle.Small, MaxWidth = 210 },
                        ],
                    },
                    new ScrollView { Name = "MinionHolder", IsVertical = false, IsHorizontal = true, IsDraggable = false, Width = 600, Height = 126, Grow = 1, Content = enemyPlaceHolder },
                    new UIBaseButton { Name = "ButtonSave", Key = "TowerHall/Title_Save", Look = ButtonLook.Primary, Width = 200, IsDefault = true, Clicked = SaveSetup },
                ],
            },
            new UICloseButton { Anchor = Anchor.TopRight.By(0.85f, 0.4f) },
        ],
    };

    private void Take(EnemySkinEntity skin)
    {
        // The figure is spawned only after the checks, so a refused press leaves no loose figure
        // in the scene.
        if (IsOpen && InteractiveMgr.Instance?.Current == null)
            Host.Current.Get<EventMgr>().FireNow(this, new SelectMinionAllyEventArgs(MinionAlly.Spawn(skin)));
    }

    private void PlaceNearTower(EnemySkinEntity skin)
    {
        // The carried defender may be the last that there is room for.
        if (InteractiveMgr.Instance?.Current != null)
            return;

        Vector2 place = tower.FreePlace();
        Place(MinionAlly.Spawn(skin), place);
        // The free place may lie outside the picture, so the camera is asked to show it.
        MultiCameraController.Instance!.Reveal(place);
    }

    private void OnDrop(DropMinionAllyEventArgs drop)
    {
        if (drop.Delete)
            Remove(drop.Ally);
        else
            Place(drop.Ally, drop.Ally.Position);
    }

    /// <summary>
    /// Serves new and existing figures alike. A null Placement marks a new one, which joins the
    /// tower's list; an existing one is only moved. A shift of 0.005 does not count as a change,
    /// while one of 0.5 does.
    /// </summary>
    private void Place(MinionAlly minion, Vector2 place)
    {
        if (minion.Placement == null)
            tower.Minions.Add(minion);

        // A click on a defender opens the setup and changes nothing.
        IsSavable |= minion.Placement == null || Vector2.Distance(minion.Placement.Position, place) > 0.01f;
        // An existing placement keeps all its values but the position. A new figure gets a fresh
        // one with its enemy's id.
        minion.SetPosition((minion.Placement ?? new DefenseBuildingMinionArmy { Enemy = minion.EnemyId }) with { Position = place });
        Sounds.Play("Hall/Place");
    }

    private void Remove(MinionAlly minion)
    {
        // List removal returns false for a new figure that was dragged out and discarded before it
        // joined the tower, so that alone does not make the setup savable. An earlier change stays
        // noted.
        IsSavable |= tower.Minions.Remove(minion);
        // The effect takes its place from the figure, so it is started before the figure is
        // destroyed.
        GameObjectSpawner.Get<EffectAbstract>(GameObjectSpawner.DisableEffect).Active(minion.Position + new Vector2(0, 0.5f));
        minion.Object.Destroy();
    }

    private void SaveSetup()
    {
        // Without a change the service is not called. The notice for no change also appears when
        // SaveArmy returns false.
        bool isSaved = IsSavable && service.SaveArmy([.. tower.Minions.Select(static minion => minion.Placement!)]);
        // This must follow the save: it restores the saved defenders, so run earlier it would
        // throw away the changes that are to be stored.
        ResetArmy();
        PanelManager.ShowNotice(isSaved ? "Notice/SaveSetupSuccess" : "Notice/SaveSetupNotChange", translate: true, ENotice.OnlyYes);
    }

    /// <summary>Restores the saved defenders. A defender may still be dragged if a key has saved or closed the panel.</summary>
    private void ResetArmy()
    {
        // The panel can also be left when the tower itself is gone, and then there is nothing to
        // restore.
        if (!tower.IsAlive)
            return;

        if (InteractiveMgr.Instance?.Current is MinionAlly carried)
        {
            // The carried figure is released before it is destroyed, so the manager does not keep
            // hold of a destroyed object.
            InteractiveMgr.Instance.Release();
            carried.Object.Destroy();
            // The carried figure may be one of the tower's own, so the defenders have to be
            // restored even if nothing else was changed.
            IsSavable = true;
        }

        if (IsSavable)
            tower.ResetEnemyPosition();
        IsSavable = false;
    }
}
