using System.Text;
using System.Text.Json;
using Game.Core;

namespace Game.Data;

/// <summary>
/// Owns all save sections. Everything that changed in a frame is written together, in the background. New days also
/// begin here.
/// </summary>
public sealed class DatasaveManager : IDisposable
{
    private const string Password = "velvet_frost";

    private readonly Host host;
    private readonly SaveFiles files;
    private readonly List<BaseDatasave> datasaves = [];
    private readonly Dictionary<string, Func<BaseDatasave>> fresh = new(StringComparer.OrdinalIgnoreCase);
    private readonly HashSet<BaseDatasave> changed = [];
    private readonly List<string> lost = [];
    private readonly ForgottenSaveCheck? check;
    private bool isFixed;
    private bool isNew;

    public DatasaveManager(Host host, IStorage storage)
    {
        this.host = host;
        check = host.Options.IsStrict ? new ForgottenSaveCheck(host) : null;

        // Files in memory need no encryption.
        files = new SaveFiles(storage, Preferences.Get("SavePassword", Password)) { IsEncoded = storage is not MemoryStorage };

        host.Add(FramePhase.Tick, nameof(DatasaveManager), _ => Tick());
        host.Add(FramePhase.End, nameof(DatasaveManager), _ => WriteChanges());
        host.Quitting += SaveAll;
        host.Paused += isPaused =>
        {
            if (isPaused)
                SaveAll();
        };
    }

    /// <inheritdoc cref="SaveFiles.WriteFailed"/>
    public event Action WriteFailed
    {
        add => files.WriteFailed += value;
        remove => files.WriteFailed -= value;
    }

    /// <inheritdoc cref="SaveFiles.IsEncoded"/>
    public bool Encode
    {
        get => files.IsEncoded;
        set => files.IsEncoded = value;
    }

    /// <inheritdoc cref="SaveFolder.IsClosed"/>
    public bool IsClosed => files.IsClosed;

    public IReadOnlyList<BaseDatasave> Datasaves => datasaves;

    /// <summary>Sections that lost values because their file and its backup were damaged. The player must be told.</summary>
    public IReadOnlyList<string> Lost => lost;

    /// <summary>The number of sections that wait to be written at the end of the frame.</summary>
    internal int ChangedCount => changed.Count;

    /// <summary>Adds a section. Sections are loaded, fixed and advanced to the next day in this order.</summary>
    public void Add<T>()
        where T : BaseDatasave, new()
    {
        T section = new() { Manager = this };
        datasaves.Add(section);
        fresh.Add(section.Key, static () => new T());
        host.Add(section);
    }

    public T Get<T>()
        where T : BaseDatasave => host.Get<T>();

    /// <summary>Loads all sections from their files, without writing anything.</summary>
    public void LoadData()
    {
        foreach ((BaseDatasave section, SaveFile file) in datasaves.Zip(files.Read(datasaves)))
            Take(section, file);
        AddUnknown(files.ReadOthers(fresh.ContainsKey));
        UtcClock.GoOnFrom(this.General.LatestDate);
        isNew = files.IsEmpty;
        check?.Capture(datasaves);

        if (Encode)
            WarmUp();
    }

    public void OnLoaded() => Each(section => section.OnLoaded());

    /// <summary>Fixes all sections, then begins a new day if necessary.</summary>
    public void FixData()
    {
        // Fixes need no saving, as they are repeated at every start.
        check?.Verify(datasaves.Except(changed));
        Each(isFixed ? static section => section.Fix() : section => FixLoaded(section, hasBackup: true));
        check?.Capture(datasaves);
        isFixed = true;
        CheckDay();
    }

    /// <summary>Begins a new day at once, for developers.</summary>
    public void NextDay()
    {
        Logger.Log("Next Day");
        Each(section =>
        {
            section.NextDay();
            section.Save();
        });
        this.General.SetLastTimeOut();
        Messenger.Broadcast(EventKey.Action_LoginNewDay);
    }

    /// <summary>Writes all sections, including changes without a call of <see cref="BaseDatasave.Save"/>.</summary>
    public void SaveData()
    {
        changed.UnionWith(datasaves);
        WriteChanges();
    }

    /// <summary>Blocks until all changes are on disk. Returns false when writing fails.</summary>
    public bool Flush()
    {
        WriteChanges();
        return files.Flush();
    }

    /// <summary>Clears the open runs of the campaign and the dungeon events.</summary>
    public void ClearSession()
    {
        foreach (DungeonSessionSave session in datasaves.OfType<DungeonSessionSave>().Where(session => session is not TowerSessionSave))
            session.Clear();
    }

    /// <summary>Resets all sections, for developers.</summary>
    public void ClearData()
    {
        files.Clear();
        changed.Clear();
        isNew = true;
        Each(Renew);
        check?.Capture(datasaves);
        Messenger.Broadcast(EventKey.SaveReloaded);
    }

    /// <summary>The section's file as plain JSON, for the cloud. Empty when there is no file.</summary>
    public string GetFileRawData(string key)
    {
        Flush();
        return files.ReadText(key);
    }

    /// <summary>The current JSON of all sections by key, or null when one of them cannot be serialised.</summary>
    public Dictionary<string, string>? Capture()
    {
        try
        {
            return datasaves.ToDictionary(static section => section.Key, static section => Encoding.UTF8.GetString(SaveJson.Write(section)));
        }
        catch (Exception error)
        {
            Logger.LogError(nameof(Capture), error);
            return null;
        }
    }

    /// <summary>
    /// Replaces the sections with those of another device, all or nothing. A section whose text is missing or empty
    /// stays unchanged, and one that only a later version knows is kept for it. Returns false and changes nothing when a
    /// text cannot be read or fixed, or when there is none.
    /// </summary>
    public bool Restore(IReadOnlyDictionary<string, string> texts)
    {
        BaseDatasave[] sections = [.. datasaves.Where(section => texts.GetValueOrDefault(section.Key) is { Length: > 0 })];
        if (sections.Length == 0 || !TryReplace(sections, texts))
            return false;

        UtcClock.GoOnFrom(this.General.LatestDate);
        AddUnknown(texts);
        SaveData();
        if (isFixed)
            FixData();
        Messenger.Broadcast(EventKey.SaveReloaded);
        return true;
    }

    /// <summary>Writes pending changes before the game ends.</summary>
    public void Dispose() => files.Flush();

    internal void Changed(BaseDatasave section) => changed.Add(section);

    private static void Fill(BaseDatasave section, SectionValues values)
    {
        values.PutInto(section);
        section.Complete();
        foreach (string unknown in values.Unknown)
            Logger.LogWarningOnce($"[Save] {section.Key}: {unknown}; the name is kept");
    }

    private static SectionValues LoadFromRawData(BaseDatasave section, string text)
    {
        SectionValues values = SaveJson.Read(section, Encoding.UTF8.GetBytes(text));
        return values.Problem == null ? values : throw new JsonException($"{section.Key}.{values.Problem}");
    }

    private bool TryReplace(BaseDatasave[] sections, IReadOnlyDictionary<string, string> texts)
    {
        // Clearing a section creates new lists and records, so these copies keep the old ones intact.
        SectionValues[] before = Array.ConvertAll(sections, SaveJson.Copy);
        try
        {
            SectionValues[] parsed = Array.ConvertAll(sections, section => LoadFromRawData(section, texts[section.Key]));
            foreach ((BaseDatasave section, SectionValues values) in sections.Zip(parsed))
            {
                Renew(section);
                Fill(section, values);
            }

            Array.ForEach(sections, static section => section.Fix());
            return true;
        }
        catch (Exception error)
        {
            Logger.LogWarning($"Load raw data Failed {error.Message}");
            foreach ((BaseDatasave section, SectionValues values) in sections.Zip(before))
                Fill(section, values);
            return false;
        }
    }

    /// <summary>Adds the sections that only a later version of the game knows. Whatever else is among the texts is ignored.</summary>
    private void AddUnknown(IReadOnlyDictionary<string, string> texts)
    {
        foreach ((string key, string text) in texts)
            if (!fresh.ContainsKey(key) && UnknownSection.Read(key, text) is { } section)
            {
                section.Manager = this;
                datasaves.Add(section);
                fresh.Add(key, () => new UnknownSection(key));
            }
    }

    /// <summary>A section that cannot be fixed after loading is treated like a damaged file.</summary>
    private void FixLoaded(BaseDatasave section, bool hasBackup)
    {
        try
        {
            section.Fix();
        }
        catch (Exception error)
        {
            Replace(section, error, hasBackup);
            if (hasBackup)
                FixLoaded(section, hasBackup: false);
            Messenger.Broadcast(EventKey.SaveReloaded);
        }
    }

    private void Replace(BaseDatasave section, Exception error, bool hasBackup)
    {
        string problem = $"holds a value that cannot be used ({error.Message})";
        Renew(section);
        Take(section, hasBackup ? files.ReadBackup(section, problem) : new SaveFile(null, $"{problem} and begins anew", IsLost: true));
    }

    private void Take(BaseDatasave section, SaveFile file)
    {
        if (file.Problem != null)
            Logger.LogWarning($"[Save] {section.Key} {file.Problem}");
        if (file.IsLost)
            lost.Add(section.Key);
        if (file.Values == null)
            return;

        try
        {
            Fill(section, file.Values);
        }
        catch (Exception error)
        {
            // Values with a problem are already the last resort.
            Replace(section, error, hasBackup: file.Problem == null);
            return;
        }

        if (file.Problem != null)
            section.Save();
    }

    private void Renew(BaseDatasave section) => SaveJson.Copy(fresh[section.Key]()).PutInto(section);

    /// <summary>Serialises samples in the background, so that the first save does not wait for the JIT compiler.</summary>
    private void WarmUp()
    {
        BaseDatasave[] samples = [.. fresh.Values.Select(create => create())];
        Task.Run(() => Array.ForEach(samples, static sample => SaveJson.Write(sample)));
    }

    private void Tick()
    {
        this.General.TimeOnline += Clock.Delta;
        this.General.LatestDate = UtcClock.Now;
        if (isFixed)
            CheckDay();
    }

    private void CheckDay()
    {
        if (UtcClock.Now.Date != this.General.LastTimeOut.Date)
            NextDay();
    }

    private void SaveAll()
    {
        check?.Verify(datasaves.Except(changed));
        SaveData();
        Flush();
    }

    /// <summary>The first write of a new player has all sections, so that each remembers the same first day.</summary>
    private void WriteChanges()
    {
        check?.Capture(changed);
        if (isNew && changed.Count > 0)
        {
            changed.UnionWith(datasaves);
            isNew = false;
        }

        files.Write(changed);
        changed.Clear();
    }

    private void Each(Action<BaseDatasave> act)
    {
        foreach (BaseDatasave section in datasaves)
            try
            {
                act(section);
            }
            catch (Exception error)
            {
                Logger.LogError(section.Key, error);
            }
    }
}
