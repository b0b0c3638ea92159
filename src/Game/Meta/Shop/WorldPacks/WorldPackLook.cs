using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>What the shelf's card and the pop-up of a world pack have in common.</summary>
internal static class WorldPackLook
{
    extension(OfferDungeonEntity pack)
    {
        public string Title => LocalizeText.GetLocalize("Offer/Dungeon_Title", pack.Id + 1);

        public string Description => LocalizeText.GetLocalize("Offer/Dungeon_Description", pack.Id + 1);

        /// <summary>The rewards that fit into the slots; a purchase gives all.</summary>
        public List<LootParams> ShownRewards => [.. pack.Rewards.Take(IPaidOffer.Slots)];

        /// <summary>The rarity whose colours match the frame.</summary>
        public ERarity Colour => pack.FrameColor switch { "Green" => ERarity.UnCommon, "Blue" => ERarity.Rare, "Gold" => ERarity.Legendary, _ => ERarity.Epic };

        /// <summary>The world's gate, with the faces of its bosses before it.</summary>
        public Widget CreatePicture(float width)
        {
            int world = pack.Id + 1;
            int bosses = DataManager.Save.DungeonWorld.StagesOf(pack.Id).Count();
            return new Widget
            {
                Size = new Vector2(width, width * 5 / 6),
                Children =
                [
                    new Image($"{AtlasName.DungeonIcon}/{world}") { Anchor = Anchor.Fill },
                    new Row
                    {
                        Anchor = Anchor.Bottom.By(0.5f, 0.3f),
                        Spacing = width * 0.02f,
                        Children = [.. Enumerable.Range(1, bosses).Select(boss => Medal($"{AtlasName.AvatarBoss}/boss_{boss}_map_{world}", width * 0.27f))],
                    },
                ],
            };
        }
    }

    private static Image Medal(string face, float size) =>
        new("ui-kit-4/ring.on") { Size = new Vector2(size), Children = [new Image(face) { Size = new Vector2(size * 0.78f) }] };
}
