using System.Text.Json;

namespace Game.Data;

/// <summary>Used in tests. Fails the test when a section was changed without a call of <see cref="BaseDatasave.Save"/>.</summary>
internal sealed class ForgottenSaveCheck(Host host)
{
    private readonly Dictionary<BaseDatasave, byte[]> captured = [];

    /// <summary>Marks the current values of these sections as saved.</summary>
    public void Capture(IEnumerable<BaseDatasave> sections)
    {
        foreach (BaseDatasave section in sections)
            captured[section] = Snapshot(section);
    }

    /// <summary>Reports each property of these sections that has changed since the last capture.</summary>
    public void Verify(IEnumerable<BaseDatasave> sections)
    {
        foreach (BaseDatasave section in sections)
        {
            byte[] now = Snapshot(section);
            if (!captured.TryGetValue(section, out byte[]? before) || before.Length == 0 || now.Length == 0 || now.AsSpan().SequenceEqual(before))
                continue;

            using JsonDocument old = JsonDocument.Parse(before), current = JsonDocument.Parse(now);
            foreach (JsonProperty property in current.RootElement.EnumerateObject())
            {
                bool isSame = old.RootElement.TryGetProperty(property.Name, out JsonElement value) && JsonElement.DeepEquals(value, property.Value);
                if (!isSame && !SaveJson.IsSavedLater(section, property.Name))
                    host.FailAtEnd($"{section.GetType().Name}.{property.Name} was changed without a call to Save().");
            }
        }
    }

    /// <summary>Returns an empty array for a section that cannot be serialised. Writing it logs the error.</summary>
    private static byte[] Snapshot(BaseDatasave section)
    {
        try
        {
            return SaveJson.Write(section);
        }
        catch (Exception error) when (error is JsonException or NotSupportedException or InvalidOperationException)
        {
            return [];
        }
    }
}
