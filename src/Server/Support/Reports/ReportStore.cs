using System.Globalization;
using System.Net;
using System.Threading.RateLimiting;
using Murvel.Server.Core;
using Murvel.Shared.Storage;

namespace Murvel.Server.Support;

/// <summary>
/// The players' reports of faults, each in a folder of its own, for whoever runs the server. They take a bounded share of the disk: the
/// oldest go.
/// </summary>
public sealed class ReportStore(GameServerOptions options) : IDisposable
{
    private const int MostReports = 500;
    private const long MostBytes = 500L << 20;

    private readonly string _folder = Path.Combine(options.DataFolder, "reports");
    private readonly Lock _lock = new();

    private readonly PartitionedRateLimiter<string> _arrivals = PartitionedRateLimiter.Create((string sender) =>
        RateLimitPartition.GetFixedWindowLimiter(sender, _ => new FixedWindowRateLimiterOptions
        {
            PermitLimit = options.ReportsPerHour,
            Window = TimeSpan.FromHours(1),
        }));

    /// <summary>Whether the player, and everybody behind the same address, has sent no more than a reasonable number.</summary>
    public bool TryAdmit(string uid, IPAddress? caller)
    {
        using var ofPlayer = _arrivals.AttemptAcquire(uid);
        using var ofNetwork = _arrivals.AttemptAcquire("network " + Callers.NetworkOf(caller));
        return ofPlayer.IsAcquired && ofNetwork.IsAcquired;
    }

    /// <param name="files">By their names, which don't come from the player.</param>
    /// <returns>The name of the report's folder.</returns>
    public string Add(IEnumerable<(string Name, byte[] Content)> files)
    {
        var time = options.Time.GetUtcNow().ToString("yyyyMMdd-HHmmss", CultureInfo.InvariantCulture);
        var id = $"{time}-{Guid.NewGuid().ToString("N")[..8]}";
        lock (_lock)
        {
            try
            {
                foreach (var (name, content) in files)
                    AtomicFile.Write(Path.Combine(_folder, id, name), content);
                MakeRoom();
            }
            catch (IOException)
            {
                Directory.Delete(Path.Combine(_folder, id), recursive: true); // The disk is full, and half a report would push out a whole one.
                throw;
            }
        }

        return id;
    }

    public void Dispose() => _arrivals.Dispose();

    private void MakeRoom()
    {
        var (count, bytes) = (0, 0L);
        foreach (var report in new DirectoryInfo(_folder).GetDirectories().OrderByDescending(report => report.Name, StringComparer.Ordinal))
        {
            bytes += report.EnumerateFiles().Sum(file => file.Length);
            if (++count > MostReports || bytes > MostBytes)
                report.Delete(recursive: true);
        }
    }
}
