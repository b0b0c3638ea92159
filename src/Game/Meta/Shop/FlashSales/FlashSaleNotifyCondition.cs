using Game.Core;

namespace Game.Meta;

/// <summary>Holds while a sale runs that started after the shop's page of sales was last opened.</summary>
public sealed class FlashSaleNotifyCondition(FlashSaleSaves sales) : NotifyCondition
{
    public override bool Validate() => sales is { IsNoti: true, HasFlashSale: true };
}
