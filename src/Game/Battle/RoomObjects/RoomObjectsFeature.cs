/*
 * Registers the factories of room objects, sky shooters and thorn colliders, and the effects they
 * show, under string addresses. Two local functions build the addresses of room objects through
 * RoomObject, so that lookups by kind and world find them.
 */
using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The active objects of rooms: hazards, helpers and the angel.</summary>
public sealed class RoomObjectsFeature : Feature
{
    public override void AddTemplates(Templates templates)
    {
        AddForEachWorld(ERoomObject.JumpPad, JumpPad.Create);
        AddForEachWorld(ERoomObject.Urchin, SeaUrchinObject.Create);
        AddForEachWorld(ERoomObject.FirePit, FirePit.Create);
        AddForEachWorld(ERoomObject.Turret, Turret.Create);
        AddForEachWorld(ERoomObject.Barrier, Barrier.Create);
        Add(ERoomObject.BlastBlock, BoomBlock.Create);
        Add(ERoomObject.Crate, WoodenCrate.Create);
        Add(ERoomObject.Mushroom, ImmuneMushroom.Create);
        Add(ERoomObject.IceBlock, IceBlock.Create);
        AddForEachWorld(ERoomObject.SpiderNet, SpiderTileNet.Create);
        Add(ERoomObject.Angel, BonusBuffObject.Create);
        Add(ERoomObject.AdOffer, AdOfferObj.Create);
        // These have no ERoomObject kind, so they are registered under the constants of their own
        // classes.
        templates.Add(SkyShooter.Address, SkyShooter.Create);
        templates.Add(SkyShooter.StormAddress, SkyShooter.CreateStorm);
        templates.Add(ThornAttackCollider.Address, ThornAttackCollider.Create, isReused: true);

        // The effect names are repeated as plain strings where they are shown, such as in
        // WoodenCrate.VFX_Broken and ImmuneMushroom.Create, so rename both together.
        BattleEffects.Add(templates, "VFX_Crate_Broken", RoomEffects.Splinters, "World/Break");
        BattleEffects.Add(templates, "VFX_Blast_Block", RoomEffects.Shockwave, "Room/Blast");
        BattleEffects.Add(templates, "VFX_Urchin_Sting", () => BattleEffects.Impact(ElementShades.Enemy, 1.2f), "Room/Sting");
        BattleEffects.Add(templates, "VFX_FirePit_Burn", () => BattleEffects.Impact(ElementShades.Fire, 1.2f), "Forge/Burn");
        BattleEffects.Add(templates, "VFX_Mushroom_Spores", () => BattleEffects.Pillar(ElementShades.Physical), "Room/Mushroom");
        BattleEffects.Add(templates, "VFX_Angel_Blessing", () => BattleEffects.Pillar(ElementShades.Healing), "Room/Blessing");

        void Add(ERoomObject kind, Func<SceneObject> create) => templates.Add(RoomObject.AddressOf(kind), create);

        void AddForEachWorld(ERoomObject kind, Func<int, SceneObject> create)
        {
            // The plain address serves world 1 and is also what RoomObject.AddressOf falls back to
            // when a world has no entry of its own.
            Add(kind, () => create(1));
            // The second argument of Range is a count: with 3 worlds it yields 2 and 3. The suffix
            // must stay the same as in RoomObject.AddressOf, or lookups would silently get the
            // version of world 1.
            foreach (int world in Enumerable.Range(2, Backdrop.WorldCount - 1))
                templates.Add($"{RoomObject.AddressOf(kind)}_World{world}", () => create(world));
        }
    }
}
