using Game.Core;
using Game.Data;

namespace Game.UI;

/// <summary>Opens a feature's button, and its red dot, once the player has reached a world.</summary>
public class DungeonUnlockable(string key, int standard) : AndOperatorCondition, IUnlockable
{
    private readonly ValueConfigSearch unlock = new(key, standard);
    private readonly FilledText goal = new("Common/World");
    private bool wasReached;

    /// <summary>Counted from 0.</summary>
    public int Dungeon => unlock.IntValue;

    public string Goal => goal.With(Dungeon + 1);

    public string Hint => LocalizeText.GetLocalize("Notice/Title_UnlockAtDungeon", Dungeon + 1);

    public override bool Validate() => DataManager.Save.Dungeon.CurrentDungeon >= Dungeon;

    protected override void OnCreated() => wasReached = Validate();

    /// <summary>A developer can reach the world without leaving the home screen.</summary>
    protected override void OnUpdate(float delta)
    {
        if (wasReached || !Validate())
            return;

        wasReached = true;
        Find<IFeatureButton>()?.Init();
    }
}
