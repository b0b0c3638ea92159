/*
 * Pure functions over any binary integer: each returns a new value and leaves the caller's mask as
 * it was, so the result must be stored.
 */
using System.Numerics;

namespace Game.Core;

/// <summary>Sets, clears and tests bits of masks of any width.</summary>
public static class BitmaskUtils
{
    /// <summary>
    /// The shift binds tighter than the OR, so 0b0101 with index 1 gives 0b0101 | 0b0010 = 0b0111.
    /// </summary>
    public static T SetBit<T>(this T mask, byte index) where T : IBinaryInteger<T> => mask | T.One << index;

    public static T UnsetBit<T>(this T mask, byte index) where T : IBinaryInteger<T> => mask & ~(T.One << index);

    public static T ToggleBit<T>(this T mask, byte index, bool enable) where T : IBinaryInteger<T> =>
        enable ? SetBit(mask, index) : UnsetBit(mask, index);

    public static bool IsBitSet<T>(this T mask, byte index) where T : IBinaryInteger<T> => (mask & T.One << index) != T.Zero;

    public static T SetBits<T>(this T mask1, T mask2) where T : IBinaryInteger<T> => mask1 | mask2;

    /// <summary>
    /// Clears each bit that is set in mask2: 0b0111 without 0b0101 leaves 0b0010.
    /// </summary>
    public static T UnsetBits<T>(this T mask1, T mask2) where T : IBinaryInteger<T> => mask1 & ~mask2;

    public static T ToggleBits<T>(this T mask1, T mask2, bool enable) where T : IBinaryInteger<T> =>
        enable ? SetBits(mask1, mask2) : UnsetBits(mask1, mask2);
}
