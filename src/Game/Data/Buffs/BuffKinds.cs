using Game.Core;

namespace Game.Data;

/// <summary>Tells the three ranges of <see cref="EBuff"/> apart.</summary>
public static class BuffKinds
{
    extension(EBuff buff)
    {
        /// <summary>A card that the player picks, as opposed to the passive of a hero or an item.</summary>
        public bool IsCard => (int)buff is >= 0 and < ConstantValue.MinHeroPassiveBuff;

        /// <summary>The address of its template, such as "Buff/AttackUp" or "Hero/JumpHeroPassive".</summary>
        public string Address => (int)buff switch
        {
            < ConstantValue.MinHeroPassiveBuff => $"Buff/{buff}",
            < ConstantValue.MinEquipmentPassiveBuff => $"Hero/{buff}",
            _ => $"Equipment/{buff}",
        };
    }
}
