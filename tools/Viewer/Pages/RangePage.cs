/*
 * Starts the shooting range and turns each word of the address into a setting. Hero, outfit and
 * automatic player are settled before the range enters the scene. The rest waits for the event
 * that the game has loaded, as enemies, cards, health and floating guns need an initialized
 * controller and its main actor. Words are matched by name in any order, and one that matches
 * nothing is ignored.
 */
using Engine;
using Game.Battle;
using Game.Data;

namespace Viewer;

/// <summary>The shooting range, to be played.</summary>
internal sealed class RangePage : Page
{
    public override string Address => "Range";
    public override string Shows =>
        "the shooting range: A D run, Space jumps, S drops; \"Range/Play\" plays by itself, \"Range/Kunai\" lends another gun, "
        + "\"Range/HealDrone/PirateArmor/Epic\" other items and their rarity (J casts the drone's skill), \"Range/JumpHero\" another hero, "
        + "\"Range/SplitShoot/Ricochet\" cards, \"Range/+Kunai\" lets one float beside him, \"Range/Enemy4\" one enemy alone, "
        + "\"Range/Cone\" a skill step on a borrowed figure, \"Range/Peace\" holds fire, \"Range/Hurt\" starts at low health, "
        + "\"Range/Inspect\" shows hit shapes and mind, \"Range/Things\" all room objects and in turn each hit action and timer (\"Range/Things/Bounce\" one)";

    public override void Build(SceneObject root, string address)
    {
        string[] wishes = RestOf(address).Split('/');
        // Registered before the range is created, so the event can't be missed. Begin removes
        // itself when called, which keeps a later load from running these wishes again.
        Messenger.AddListener(EventKey.GameLoaded, Begin);
        // The first hero in the order of AllHeroes wins if the address names several; without one
        // the save is left alone.
        if (EnumCollection.AllHeroes.FirstOrDefault(hero => wishes.Contains(hero.ToString()), EHero.None) is not EHero.None and var hero)
            DataManager.Save.User.SetTryHero(hero);

        SceneObject range = Host.Current.Templates.Create(wishes.Contains("Things") ? RangeController.WorkshopAddress : RangeController.Address);
        Wear(range.Get<RangeController>().Outfit, wishes);
        if (wishes.Contains("Play"))
            range.Add(new RangePlayer());
        root.Add(range);

        void Begin(GameController controller)
        {
            Messenger.RemoveListener(EventKey.GameLoaded, Begin);
            controller.Run(Play(controller));
        }

        async Task Play(GameController controller)
        {
            // Nothing below may move above this wait, since it works on what Initialize sets up.
            await controller.Initialize();
            RangeController stage = (RangeController)controller;
            (stage.HoldsFire, stage.Inspector.IsOn) = (wishes.Contains("Peace"), wishes.Contains("Inspect"));
            // The exhibition takes precedence: with "Things" in the address, an enemy or a skill
            // step is not chosen.
            if (wishes.Contains("Things"))
                RangeExhibition.Open(stage, wishes);
            else if (wishes.FirstOrDefault(RangeSpawner.Ids.Concat(StepSamples.All.Keys).Contains) is { } enemy)
                stage.Choose(enemy);

            // Comparing with the names first means that Parse can't throw and that a plain number
            // isn't taken for a card.
            foreach (EBuff card in wishes.Where(Enum.GetNames<EBuff>().Contains).Select(Enum.Parse<EBuff>))
                controller.GetMainActor()?.BuffHandler.Cast(card, save: true);

            if (wishes.Contains("Hurt") && controller.GetMainActor()?.HealthHandler is { } health)
                health.SetHealth(health.GetMaxHP() / 3);

            RangeController.AnnounceFight();
            // The plus sign is cut off before the lookup, so "+Kunai" fetches the gun "Kunai" and
            // makes it float.
            foreach (string wish in wishes.Where(wish => wish.StartsWith('+')))
                controller.GetMainActor()?.WeaponHandler?.SetSupportWeapon(Guns.Get(wish[1..]).Floating());
        }
    }

    private static void Wear(RangeOutfit outfit, string[] wishes)
    {
        foreach (string wish in wishes)
        {
            // Drones go by "HealDrone", since "Heal" is a card.
            EquipmentEntity? item = DataManager.Base.Equipment.Rows.FirstOrDefault(row => wish == (row.Type == EEquipment.Drone ? $"{row.Id}Drone" : row.Id));
            // Toggle would take off an item that is already worn, so a starting item or a repeated
            // word is left as it is.
            if (item != null && !outfit.Wears(item))
                outfit.Toggle(item);
            else if (Enum.GetNames<ERarity>().Contains(wish))
                outfit.Rarity = Enum.Parse<ERarity>(wish);
        }
    }
}
