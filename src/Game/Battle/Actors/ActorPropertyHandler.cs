/*
 * Keeps one float per property key, from which ActorBase reads flags such as IsDead; a later write
 * replaces the earlier value.
 */
namespace Game.Battle;

public sealed class ActorPropertyHandler
{
    private readonly Dictionary<EActorProperty, float> properties = [];

    public void AddProperty(EActorProperty key, float value) => properties[key] = value;

    /// <summary>
    /// The cast drops the fraction: a stored 0.9 reads as 0.
    /// </summary>
    public int GetProperty(EActorProperty key, int defaultValue) =>
        properties.TryGetValue(key, out float value) ? (int)value : defaultValue;

    public float GetProperty(EActorProperty key, float defaultValue) => properties.GetValueOrDefault(key, defaultValue);

    public void ClearAll() => properties.Clear();
}
