/*
 * Marks actors with tags that other code tests, such as DamageHandler when it chooses bonuses and
 * rules out head shots. Tagger keeps the tags as bits of one number, so tests are cheap and need
 * no memory of their own. NullTagger stores nothing and denies every tag.
 */
using Game.Data;

namespace Game.Battle;

/// <summary>The tags of an actor.</summary>
public interface ITagger
{
    bool HasTag(ETag tag);

    void AddTag(ETag tag);

    void AddTags(IEnumerable<ETag> tags);

    /// <summary>Whether the actor has all these tags; true for an empty list.</summary>
    bool HasTags(params ReadOnlySpan<ETag> tags);

    /// <summary>Whether the actor has one of these tags; false for an empty list.</summary>
    bool HasAnyTags(params ReadOnlySpan<ETag> tags);

    void RemoveTag(ETag tag);
}

public sealed class Tagger : Component, ITagger
{
    /// <summary>
    /// One bit for each tag. A tag is present or not and is not counted: after two calls of AddTag,
    /// a single RemoveTag clears it.
    /// </summary>
    private int tags;

    public Tagger(params ReadOnlySpan<ETag> tags)
    {
        foreach (ETag tag in tags)
            AddTag(tag);
    }

    public bool HasTag(ETag tag) => (tags & Bit(tag)) != 0;

    public void AddTag(ETag tag) => tags |= Bit(tag);

    public void AddTags(IEnumerable<ETag> tags)
    {
        foreach (ETag tag in tags)
            AddTag(tag);
    }

    public bool HasTags(params ReadOnlySpan<ETag> tags)
    {
        foreach (ETag tag in tags)
            if (!HasTag(tag))
                return false;
        return true;
    }

    public bool HasAnyTags(params ReadOnlySpan<ETag> tags)
    {
        foreach (ETag tag in tags)
            if (HasTag(tag))
                return true;
        return false;
    }

    public void RemoveTag(ETag tag) => tags &= ~Bit(tag);

    /// <summary>
    /// The tag with value 3 becomes 1 &lt;&lt; 3 = 8. Values must stay within 0 to 31, since C#
    /// uses only the lowest five bits of the shift count: 32 would give the same bit as 0.
    /// </summary>
    private static int Bit(ETag tag) => 1 << (int)tag;
}

public sealed class NullTagger : ITagger
{
    public bool HasTag(ETag tag) => false;

    public void AddTag(ETag tag)
    {
    }

    public void AddTags(IEnumerable<ETag> tags)
    {
    }

    public bool HasTags(params ReadOnlySpan<ETag> tags) => false;

    public bool HasAnyTags(params ReadOnlySpan<ETag> tags) => false;

    public void RemoveTag(ETag tag)
    {
    }
}
