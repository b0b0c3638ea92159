using System.Globalization;
using System.Numerics;

namespace Game.Data;

/// <summary>
/// One configuration value with its default: <c>new("[{0}]Charge_Speed", 2)</c>. Make it once and keep it; after the
/// first read it costs no more than a field. "{0}" stands for the name of who uses it.
/// </summary>
public sealed class ValueConfigSearch
{
    private int? whole;
    private float? number;
    private Vector2? vector2;
    private Vector3? vector3;
    private List<float>? numbers;
    private bool isSetId;

    public ValueConfigSearch()
    {
    }

    public ValueConfigSearch(string key, string? defaultValue = null) => (ConfigKey, DefaultValue) = (key, defaultValue);

    /// <summary>A large whole number keeps all its digits.</summary>
    public ValueConfigSearch(string key, int defaultValue)
        : this(key, defaultValue.ToString(CultureInfo.InvariantCulture))
    {
    }

    public ValueConfigSearch(string key, float defaultValue)
        : this(key, defaultValue.ToString(CultureInfo.InvariantCulture))
    {
    }

    public string? ConfigKey { get; private set; }

    public string? DefaultValue { get; private init; }

    public string? ConfigValueRaw => DataManager.Base.GeneralConfig.GetValue(ConfigKey, DefaultValue) ?? ReportMissing();

    public string StringValue => ConfigValueRaw ?? "";

    /// <summary>0 when the value is no whole number: 2.5 is not rounded.</summary>
    public int IntValue => whole ??= GeneralClassTryGetValue.TryGetInt(ConfigValueRaw);

    public float FloatValue => number ??= GeneralClassTryGetValue.TryGetFloat(ConfigValueRaw);

    public Vector2 Vector2Value => vector2 ??= GeneralClassTryGetValue.TryGetVector2(StringValue);

    public Vector3 Vector3Value => vector3 ??= GeneralClassTryGetValue.TryGetVector3(StringValue);

    /// <summary>The same list each time: do not change it.</summary>
    public IReadOnlyList<float> FloatsArray => numbers ??= StringValue == "" ? [] : GeneralClassTryGetValue.TryGetArray(StringValue);

    /// <summary>Fills "{0}"; only the first time counts, and it must come before the first read.</summary>
    public ValueConfigSearch SetId(string id)
    {
        if (isSetId || string.IsNullOrEmpty(ConfigKey))
            return this;

        ConfigKey = ConfigKey.Replace("{0}", id);
        isSetId = true;
        return this;
    }

    /// <summary>The number for who acts: it is looked up under his name.</summary>
    public float For(SceneObject owner) => SetId(owner.TemplateId).FloatValue;

    public ValueConfigSearch Clone() => new() { ConfigKey = ConfigKey, DefaultValue = DefaultValue };

    private string? ReportMissing()
    {
        if (!string.IsNullOrEmpty(ConfigKey))
            Logger.Missing($"[Config] \"{ConfigKey}\" has neither a row nor a default");
        return null;
    }
}
