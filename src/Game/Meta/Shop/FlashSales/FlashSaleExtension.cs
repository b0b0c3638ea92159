using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>Which sale is due, and how each kind looks.</summary>
public static class FlashSaleExtension
{
    extension(EFlashSale sale)
    {
        /// <summary>The starter pack or one of its five followers.</summary>
        public bool IsStarterPack => sale >= EFlashSale.StarterPack;

        /// <summary>The colours behind its picture, chosen to contrast with it.</summary>
        internal ERarity Colour => sale switch
        {
            EFlashSale.Gem or EFlashSale.HeroKey => ERarity.Rare,
            EFlashSale.Scroll or EFlashSale.Gold => ERarity.UnCommon,
            EFlashSale.SilverKey => ERarity.Ultimate,
            EFlashSale.GoldenKey => ERarity.Epic,
            _ => ERarity.Legendary,
        };

        internal string TitleKey => $"FlashSale/Title_{sale}";

        internal string Picture => $"{AtlasName.FlashSale}/Img_{sale}";

        internal string ButtonPicture => $"features/FS_{sale}";
    }

    extension(FlashSaleSaves sales)
    {
        /// <summary>Finds the first pack of the starter chain that is not bought; false when there is none.</summary>
        public bool GetCurrentFlashSale(out EFlashSale pack)
        {
            for (pack = EFlashSale.StarterPack; pack <= EFlashSale.BootEpic; pack++)
            {
                if (sales.IsOpen(pack))
                    return true;
            }

            pack = EFlashSale.StarterPack;
            return false;
        }

        /// <summary>Starts and shows the sale for a price that the player cannot pay, if there is one.</summary>
        /// <returns>False when the caller should show its own notice; for silver keys it comes on top of the sale.</returns>
        public bool CheckShowFlashSale(ResourceData price)
        {
            if (Shortage.SaleOf(price) is not { } sale || !sales.ActiveSale(sale) || PanelManager.Instance == null)
                return false;

            if (PanelManager.Instance.Top is not UIFlashSalePanel { IsOpen: true })
                PanelManager.Open<UIFlashSalePanel>(panel => panel.Show(sale, price));
            return sale != EFlashSale.SilverKey;
        }
    }
}
