/*
 * Runs the server as a child process that can be killed without warning and started again on the
 * same data folder and port. Start returns once the server has printed its address; Kill returns
 * once the process is gone.
 */
using System.Diagnostics;

namespace Murvel.Server.Tests.Company;

/// <summary>A server in a process of its own, which can be killed at any moment.</summary>
public sealed class ServerProcess : IDisposable
{
    private Process? _process;

    public string Folder { get; } = Directory.CreateTempSubdirectory("murvel").FullName;

    /// <summary>
    /// Port 0 lets the system choose; after the first start the real port stands here and is asked
    /// for again.
    /// </summary>
    public Uri Address { get; private set; } = new("http://127.0.0.1:0");

    /// <summary>The system's limit for the process; none: the usual one.</summary>
    public int? MostOpenFiles { get; init; }

    /// <summary>Listens where it did before.</summary>
    public void Start()
    {
        var program = Path.Combine(AppContext.BaseDirectory, "Murvel.Server.dll");
        var dotnet = Environment.ProcessPath is { } own && own.EndsWith("dotnet", StringComparison.Ordinal) ? own : "dotnet";
        string[] command = [dotnet, program, "--port", $"{Address.Port}", "--chat-port", "0", "--data", Folder];
        // The shell sets the limit and then becomes the server through exec, so Kill hits the
        // server itself.
        if (MostOpenFiles is { } files)
            command = ["sh", "-c", $"ulimit -n {files}; exec \"$0\" \"$@\"", .. command];
        _process = Process.Start(new ProcessStartInfo(command[0], command.Skip(1))
        {
            WorkingDirectory = AppContext.BaseDirectory,
            RedirectStandardOutput = true,
        })!;
        // Null means that the output ended before a line came.
        var line = _process.StandardOutput.ReadLine() ?? throw new InvalidOperationException("The server doesn't start.");
        Address = new Uri(line.Split(' ').Single(word => word.StartsWith("http", StringComparison.Ordinal)));
    }

    public void Kill()
    {
        _process?.Kill();
        _process?.WaitForExit();
        _process?.Dispose();
        _process = null;
    }

    public void Dispose()
    {
        Kill();
        Directory.Delete(Folder, recursive: true);
    }
}
