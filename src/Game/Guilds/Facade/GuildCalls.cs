using System.Text.Json;
using Game.Core;
using Game.UI;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>Runs the screens' calls to the store: shows the waiting overlay during slow ones, and a notice after failed ones.</summary>
public sealed class GuildCalls(IGuildConnection connection) : Service
{
    /// <summary>The failure text of commands that wait in the outbox.</summary>
    public const string Pending = "Guild/Failed_Pending";

    /// <summary>The overlay's delay. Most answers come sooner, and without the delay the overlay would flicker.</summary>
    private const float OverlayAfter = 0.15f;

    private static readonly Dictionary<string, string> Reasons = new()
    {
        [GuildFailures.Full] = "Guild/Max Member",
        [GuildFailures.LevelTooLow] = "Guild/Your level is not enough to join",
        [GuildFailures.NotLeader] = "Guild/You're not owner",
        [GuildFailures.OtherIsNotInGuild] = "Guild/This user not in guild!",
        [GuildFailures.AlreadyClaimed] = "Notice/Notice.BattlePass.YouClaimed",
        [GuildFailures.AlreadyInAGuild] = "Guild/Reason_AlreadyInGuild",
        [GuildFailures.AlreadyInThisGuild] = "Guild/Reason_AlreadyInGuild",
        [GuildFailures.NoRequest] = "Guild/Reason_NoRequest",
        [GuildFailures.NoGuild] = "Guild/Reason_NoGuild",
        [GuildFailures.NoGuildToJoin] = "Guild/Reason_NoGuild",
        [GuildFailures.NoGuildToDelete] = "Guild/Reason_NoGuild",
        [GuildFailures.NotInAnyGuild] = "Guild/Reason_NotInGuild",
        [GuildFailures.LeaverIsNotInGuild] = "Guild/Reason_NotInGuild",
        [GuildFailures.LeaderStays] = "Guild/Reason_LeaderStays",
    };

    /// <summary>What the player can do about a problem of the connection, by the beginning of its text.</summary>
    private static readonly (string Start, string Key)[] Problems =
    [
        (GuildFailures.OtherVersion, "Guild/Problem_Version"),
        (GuildFailures.WrongFingerprint, "Guild/Problem_Fingerprint"),
        (GuildFailures.IncompleteAddress, "Guild/Problem_Address"),
        (GuildFailures.ForeignKey, "Guild/Problem_Key"),
        (GuildFailures.OtherName, "Guild/Problem_Name"),
    ];

    private int covered;
    private bool isCommanding;

    public static bool IsStoreError(Exception error) => error is TimeoutException or GuildUnavailableException or GuildRefusedException or JsonException;

    /// <summary>Shows a notice, except during a battle, which a late answer must not interrupt.</summary>
    public static void ShowNotice(string key, params ReadOnlySpan<object?> values) => ShowText(LocalizeText.GetLocalize(key, values));

    public static void ShowText(string text)
    {
        if (Scenes.ActiveName == SceneKey.MENU)
            PanelManager.ShowNotice(text, noticeType: ENotice.OnlyYes);
    }

    /// <summary>Says why there is no connection. Whatever the player cannot mend is shown as a missing network.</summary>
    public void ShowNoConnection() =>
        ShowNotice(Array.Find(Problems, problem => connection.Problem.StartsWith(problem.Start, StringComparison.Ordinal)).Key ?? "Notice/Notice.NotReachInternet");

    /// <summary>Runs a read with the overlay. After an error it shows a notice and returns null.</summary>
    public async Task<T?> Ask<T>(Func<Task<T>> call, string failure = "Guild/Failed_Read") where T : class
    {
        Task<T?> answer = Try(call, failure);
        await Until(() => answer.IsCompleted, OverlayAfter);
        if (answer.IsCompleted || Scenes.ActiveName != SceneKey.MENU)
            return await answer;

        covered++;
        WaitingPanel.Show();
        try
        {
            return await answer;
        }
        finally
        {
            if (--covered == 0)
                WaitingPanel.Hide();
        }
    }

    /// <summary>Runs a read without the overlay, for lists that show a spinner of their own.</summary>
    /// <param name="call">Starts the read.</param>
    /// <param name="failure">The key of the text that says what failed.</param>
    /// <param name="isWanted">Checked after an error. False, such as after the screen has closed, suppresses the notice.</param>
    public async Task<T?> Try<T>(Func<Task<T>> call, string failure = "Guild/Failed_Read", Func<bool>? isWanted = null) where T : class
    {
        try
        {
            return await call();
        }
        catch (Exception error) when (IsStoreError(error))
        {
            Logger.LogWarning($"[Guild] {error.Message}");
            string text = error is TimeoutException or GuildUnavailableException
                ? $"{LocalizeText.GetLocalize("Guild/Reason_NoAnswer")} {LocalizeText.GetLocalize(failure)}"
                : LocalizeText.GetLocalize("Guild/Something went wrong");
            if (isWanted?.Invoke() != false)
                ShowText(text);
            return null;
        }
    }

    /// <summary>Sends a command, and shows the reason if it is refused. A second click while a command is running does nothing.</summary>
    /// <param name="send">Not called without a connection.</param>
    /// <param name="failure">The key of the text for an error.</param>
    /// <param name="refusal">The key of a text that replaces the texts of all broken rules.</param>
    /// <returns>Whether the command has succeeded.</returns>
    public async Task<bool> Command<T>(Func<Task<T>> send, string failure = "Guild/Failed_Command", string? refusal = null) where T : BaseResponse
    {
        if (isCommanding)
            return false;

        if (connection.State != EGuildConnection.Connected)
        {
            ShowNoConnection();
            return false;
        }

        isCommanding = true;
        try
        {
            T? answer = await Ask(send, failure);
            if (answer is { Success: false })
                ShowNotice(refusal ?? Reasons.GetValueOrDefault(answer.Message, "Guild/Something went wrong"));
            return answer is { Success: true };
        }
        finally
        {
            isCommanding = false;
        }
    }

    /// <summary>Runs a call that the player does not wait for. An error is only logged.</summary>
    public static async Task Quietly(Func<Task> call)
    {
        try
        {
            await call();
        }
        catch (Exception error) when (IsStoreError(error))
        {
            Logger.Log($"[Guild] {error.Message}");
        }
    }
}
