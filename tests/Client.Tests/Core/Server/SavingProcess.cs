using System.Diagnostics;
using System.Globalization;
using System.Runtime.CompilerServices;
using Murvel.Client.Core;
using Murvel.Platform.Diagnostics;
using Murvel.Samples;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Tests.Core;

/// <summary>Another process that saves without a pause and reports each save. It goes on from the newest one that it finds.</summary>
public sealed class SavingProcess : IDisposable
{
    private const string Variable = "MURVEL_TEST_SAVE_FOLDER";

    private readonly Process _process;

    public SavingProcess(string folder)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!) { RedirectStandardOutput = true, RedirectStandardError = true };
        start.Environment[Variable] = folder;
        _process = Process.Start(start)!;
    }

    /// <summary>Lets it save for a while, kills it, and gives the revision of the last save that it reported.</summary>
    public long KillAfter(TimeSpan time)
    {
        var reported = Read(_process.StandardOutput.ReadLine());
        var kill = Task.Delay(time).ContinueWith(_ => _process.Kill());
        while (_process.StandardOutput.ReadLine() is { } line)
            reported = line.EndsWith('.') ? Read(line) : reported; // The last line may be cut.
        kill.Wait();
        _process.WaitForExit();
        return reported;
    }

    public void Dispose() => _process.Dispose();

    private static long Read(string? line) => long.Parse(line!.TrimEnd('.'), CultureInfo.InvariantCulture);

    /// <summary>The test program started with the variable is that process.</summary>
    [ModuleInitializer]
    internal static void SaveIfAsked()
    {
        if (Environment.GetEnvironmentVariable(Variable) is not { } folder)
            return;

        var log = new Log();
        log.Written += (_, _, _) => { };
        using var saves = new LocalSaveSystem(new SaveFolder(folder), log);
        saves.Init();
        var profile = SampleProfiles.NewPlayer();
        var newest = JsonToData.Deserealize<ProfileData>(saves.SearchLastSaveData(out _));
        using var output = new StreamWriter(Console.OpenStandardOutput()) { AutoFlush = true };
        for (var revision = newest.Player.LastSaveRevision + 1; ; revision++)
        {
            profile.Player.LastSaveRevision = revision;
            var saving = saves.BeginSave(profile);
            profile.Player.LastSaveRevision = 0; // The game goes on meanwhile.
            if (saving.Result == SaveOutcome.OnDisk)
                output.WriteLine($"{revision}.");
        }
    }
}
