using System.Collections.Concurrent;
using System.Text;
using Game.Core;
using Game.Online;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>What the embedded and the remote connection share: following the account, reconnecting, calls and listeners.</summary>
public abstract class GuildConnection(GuildSettings settings, Authentication accounts, SimulatedFailures failures) : Service, IGuildConnection
{
    private const float ConnectTimeout = 15;
    private const float ShortestRetry = 1;
    private const float LongestRetry = 15;

    /// <summary>Far more than a server sends while the game loads. To handle them would take longer than a frame may.</summary>
    private const int MostWaitingMessages = 50_000;

    /// <summary>The id is kept in the save.</summary>
    private const int LongestDatabaseId = 64;

    private readonly FlowGroup connecting = new(TimeKind.Real);
    private readonly ConcurrentQueue<(IGuildLink Link, ServerMessage Message)> inbox = new();
    private readonly SortedDictionary<long, Call> calls = [];
    private IGuildLink? link;
    private long lastNumber;

    public event Action<EGuildConnection>? StateChanged;

    public EGuildConnection State { get; private set; }

    public string Problem { get; private set; } = "";

    public string PlayerId { get; private set; } = "";

    public abstract string Address { get; }

    public string DatabaseId { get; private set; } = "";

    /// <summary>What the log calls the database.</summary>
    protected virtual string Name => Address;

    /// <summary>While true, there is no network: the link is closed and no new one is opened.</summary>
    protected virtual bool IsCutOff => false;

    private RecordWatches Watches => field ??= new RecordWatches(this);

    public override void OnStart()
    {
        accounts.UserChanged += Follow;
        Follow(accounts.User);
    }

    public override void OnUpdate()
    {
        // Messages that arrive while the listeners run are handled in the next frame.
        for (int count = inbox.Count; count > 0 && inbox.TryDequeue(out (IGuildLink Link, ServerMessage Message) next); count--)
        {
            if (next.Link != link)
                continue;

            if (next.Message.Answer is not { } answer)
                Watches.Receive(next.Message.Number, next.Message.Json?.Text);
            else if (calls.Remove(next.Message.Number, out Call? call))
                call.Answered(answer);
        }
    }

    public override void OnApplicationPause(bool pause) => Post(new SetPresence(!pause));

    public override void OnDispose()
    {
        connecting.Stop();
        link?.Dispose();
        base.OnDispose();
    }

    public async Task<Answer> Ask(Request request, float timeout = IGuildConnection.DefaultTimeout)
    {
        string json = request.ToJson();
        if (State == EGuildConnection.Closed)
            throw new GuildUnavailableException("The guild needs a linked account.");
        if (Encoding.UTF8.GetByteCount(json) > GuildLimits.Default.MessageBytes)
            throw new GuildRefusedException("The request is too large.");
        if (failures[EService.Guild] != EServiceBehaviour.On)
            await Simulate(this, timeout);

        return await Exchange(this, json, timeout, isGreeting: false);
    }

    public void AddListener(NodeListener listener) => Watches.Add(listener);

    public void RemoveListener(NodeListener listener) => Watches.Remove(listener);

    /// <summary>Sends a request that concerns only the present link. Without one, nothing happens.</summary>
    internal void Post(Request request, Action<Answer>? answered = null)
    {
        if (State != EGuildConnection.Connected)
            return;

        if (answered != null)
            calls.Add(lastNumber + 1, new Call(Json: null, answered));
        link!.Send(++lastNumber, request.ToJson());
    }

    protected abstract IGuildLink CreateLink();

    private void Follow(Account? user)
    {
        Account? player = settings.Player ?? (user is { Providers.Count: > 0 } ? user : null);
        if ((player?.Id ?? "") == PlayerId)
            return;

        connecting.Stop();
        PlayerId = player?.Id ?? "";
        Problem = "";
        FailCalls("The account has changed.");
        CloseLink();
        if (player != null)
            connecting.Run(KeepConnected(player));
    }

    private async Task KeepConnected(Account player)
    {
        float retry = ShortestRetry;
        while (true)
        {
            double connected = double.PositiveInfinity;
            try
            {
                await connecting.Until(() => !IsCutOff);
                await Connect(player);
                connected = RealTime.Now;
                await connecting.Until(() => link!.IsClosed || IsCutOff);
                Report("The connection was lost.");
            }
            catch (Exception error) when (error is not OperationCanceledException)
            {
                Report(error.GetBaseException().Message);
            }

            CloseLink();

            // A server that accepts the game only to lose it at once is as good as away.
            if (RealTime.Now - connected > retry)
                retry = ShortestRetry;

            // The jitter keeps the players of a restarted server from all coming back at once.
#pragma warning disable RS0030 // Games with the same seed must not try again at the same moment.
            await connecting.Wait(Math.Max(ShortestRetry, retry * (1 - Random.Shared.NextSingle() / 2)));
#pragma warning restore RS0030
            retry = Math.Min(LongestRetry, retry * 2);
        }
    }

    private async Task Connect(Account player)
    {
        await Simulate(connecting, ConnectTimeout);
        IGuildLink opened = link = settings.WrapLink is { } wrap ? wrap(CreateLink()) : CreateLink();
        opened.Received += message =>
        {
            inbox.Enqueue((opened, message));
            if (inbox.Count > MostWaitingMessages)
                opened.Dispose();
        };
        await connecting.Await(opened.Open(), ConnectTimeout);

        bool isForeground = !Host.Current.IsPaused;
        Hello Greet() => PlayerKey.Greet(player.Id, player.Key, opened.ServerName, isForeground);

        // Signing takes too long for a frame. A host with a seed must be deterministic, so there it happens at once.
        Hello hello = Host.Current.Options.Seed == null ? await connecting.Await(Task.Run(Greet), ConnectTimeout) : Greet();
        string database = (await Exchange(connecting, hello.ToJson(), IGuildConnection.DefaultTimeout, isGreeting: true)).ToResponse<string>().Data ?? "";
        if (database.Length > LongestDatabaseId)
            throw new GuildRefusedException("The server names no database.");

        bool isOtherDatabase = DatabaseId != "" && database != DatabaseId;
        if (isOtherDatabase)
            FailCalls("The server has another database now.");

        Logger.Log($"[Guild] {player.Id} is connected to {Name}");
        (DatabaseId, Problem, State) = (database, "", EGuildConnection.Connected);
        if (isForeground == Host.Current.IsPaused)
            OnApplicationPause(Host.Current.IsPaused);

        // Listeners first, so that they hear of a waiting command's changes before its answer comes.
        Watches.RegisterAll(isOtherDatabase);
        foreach ((long number, Call call) in calls.Where(static call => call.Value.Json != null))
            opened.Send(number, call.Json!);
        Listeners.Call(StateChanged, State);
    }

    private async Task<Answer> Exchange(Owner owner, string json, float timeout, bool isGreeting)
    {
        TaskCompletionSource<Answer> answer = new();
        long number = ++lastNumber;
        calls.Add(number, new Call(isGreeting ? null : json, answer.SetResult));
        if (isGreeting)
            link!.Send(number, json);
        else if (State == EGuildConnection.Connected)
            failures.Notify(EService.Guild, () => link!.Send(number, json));

        try
        {
            return (await owner.Await(answer.Task, timeout)).OrThrow();
        }
        finally
        {
            calls.Remove(number);
        }
    }

    private async Task Simulate(Owner owner, float timeout)
    {
        try
        {
            if (!await owner.Await(failures.Request(EService.Guild), timeout))
                throw new IOException("The answer makes no sense.");
        }
        catch (IOException error)
        {
            throw new GuildUnavailableException(error.Message);
        }
    }

    private void CloseLink()
    {
        link?.Dispose();
        link = null;
        foreach (long number in calls.Where(static call => call.Value.Json == null).Select(static call => call.Key).ToList())
            calls.Remove(number);

        EGuildConnection before = State;
        State = PlayerId == "" ? EGuildConnection.Closed : EGuildConnection.Connecting;
        if (State != before)
            Listeners.Call(StateChanged, State);
    }

    private void FailCalls(string reason)
    {
        Call[] failed = [.. calls.Values.Where(static call => call.Json != null)];
        calls.Clear();
        foreach (Call call in failed)
            call.Answered(new Answer(EOutcome.Unavailable, reason));
    }

    private void Report(string problem)
    {
        if (problem != Problem)
            Logger.LogWarning($"[Guild] no connection to {Name}: {problem}");
        Problem = problem;
    }

    /// <param name="Json">The request, to be sent again after a reconnection; null for one that ends with its link.</param>
    private sealed record Call(string? Json, Action<Answer> Answered);
}
