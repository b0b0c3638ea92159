using System.Text;
using System.Text.Json;
using Game.UI;

namespace Game.Online;

/// <summary>
/// Stands in for the providers' sign-in. An identity is a name in a list in the cloud folder; there are no passwords, so
/// whoever can read the folder can use each of them.
/// </summary>
public sealed class DemoSignIn(CloudFolder cloud, SimulatedFailures failures) : Owner, ISignInHandler
{
    public const int LongestName = 20;

    public override TimeKind Time => TimeKind.Real;

    /// <summary>Angle brackets would be read as markup wherever the name is shown.</summary>
    public static bool IsAllowed(Rune letter) => !Rune.IsControl(letter) && letter.Value is not ('<' or '>');

    public static string CleanName(string name) => string.Concat(name.Trim().EnumerateRunes().Where(IsAllowed).Take(LongestName)).Trim();

    public async Task<ProviderAccount?> SignIn(ESignInProvider provider)
    {
        bool isSound = await failures.Request(EService.SignIn);
        string file = $"identities/{provider}.json";
        List<string> known = await cloud.Use(files => ReadNames(files, file));
        if (PanelManager.Instance == null)
            return null;

        UIDemoSignInPanel dialog = PanelManager.Open<UIDemoSignInPanel>(panel => panel.Show(provider, known));
        await Until(() => !dialog.IsOpen);
        if (dialog.ChosenName is not { } typed)
            return null;

        string name = await cloud.Use(files => Register(files, file, typed));
        return new ProviderAccount(Token: isSound ? name.ToUpperInvariant() : "", name);
    }

    private static List<string> ReadNames(IStorage files, string file) =>
        [.. (StrictJson.Read<List<string>>(files, file) ?? []).Select(CleanName).Where(static name => name != "")];

    /// <summary>Returns the name as it was first written; case does not make another identity.</summary>
    private static string Register(IStorage files, string file, string name)
    {
        List<string> names = ReadNames(files, file);
        if (names.Find(known => known.Equals(name, StringComparison.OrdinalIgnoreCase)) is { } existing)
            return existing;

        files.Write(file, JsonSerializer.SerializeToUtf8Bytes<List<string>>([.. names, name]));
        return name;
    }
}
