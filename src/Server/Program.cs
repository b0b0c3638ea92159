using Server;

if (args.Contains("--help"))
{
    Console.WriteLine(ServerOptions.Help);
    return 0;
}

GuildServer server;
try
{
    server = await GuildServer.Start(ServerOptions.Parse(args).WithSettings(), TimeProvider.System);
    Console.WriteLine($"The guilds are kept in {server.DatabaseName}. Players join with:");
    Console.WriteLine($"./play --server '{server.Address}'");
}
catch (FormatException error)
{
    Console.Error.WriteLine($"{error.Message}\n\n{ServerOptions.Help}");
    return 2;
}
catch (Exception error)
{
    // Whatever it is, the host needs the reason, and not a stack trace.
    ServerLog.Warn($"The server cannot start: {error.Message}");
    return 1;
}

await using (server)
    await server.WaitForShutdown();
return 0;
