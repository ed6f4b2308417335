using Murvel.Server;

GameServerOptions options;
try
{
    options = GameServerOptions.Parse(args);
}
catch (FormatException e)
{
    Console.Error.WriteLine($"{e.Message}\n{GameServerOptions.Usage}");
    return 2;
}

// Saves wait for the disk on the threads that serve requests, and a disk confirms many writes at once about as fast as one.
const int parallelSaves = 64;
ThreadPool.SetMinThreads(parallelSaves, parallelSaves);

await using var server = await GameServer.StartAsync(options);
Console.WriteLine($"The game server listens on {server.Address}; players' profiles are in {Path.GetFullPath(options.DataFolder)}");
await server.WaitForShutdownAsync();
return 0;
