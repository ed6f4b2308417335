using System.Net.Sockets;
using Murvel.Server;

if (args is ["--help" or "-h" or "-?"])
{
    Console.WriteLine(GameServerOptions.Usage);
    return 0;
}

try
{
    // Saves wait for the disk on the threads that serve requests, and a disk confirms many writes at once about as fast as one.
    const int parallelSaves = 64;
    ThreadPool.SetMinThreads(parallelSaves, parallelSaves);

    var options = GameServerOptions.Parse(args);
    await using var server = await GameServer.StartAsync(options);
    await server.Design.LoadAsync();
    Console.WriteLine($"""
        The game server listens on {server.Address} and keeps players' profiles in {Path.GetFullPath(options.DataFolder)}
        ./play --server {server.Address} plays on it, Ctrl+C stops it.
        """);
    await server.WaitForShutdownAsync();
    Console.WriteLine("The game server has stopped.");
    return 0;
}
catch (FormatException e)
{
    Console.Error.WriteLine($"{e.Message}\n\n{GameServerOptions.Usage}");
    return 2;
}
catch (Exception e) when (e is IOException or UnauthorizedAccessException or SocketException)
{
    Console.Error.WriteLine($"The game server can't start: {e.Message}");
    return 1;
}
