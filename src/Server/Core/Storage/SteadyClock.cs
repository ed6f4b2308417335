using System.Globalization;
using Murvel.Shared.Storage;

namespace Murvel.Server.Core;

/// <summary>
/// The time of the game, which a clock that was wrong for a while must not upset. When that is put back, this one goes on from where it
/// was and stays so far ahead, until the clock is right again: else the game would stand still, and all its timers wait, until the
/// old time had come again.
/// </summary>
public sealed class SteadyClock : TimeProvider
{
    private const string FileName = "clock";

    /// <summary>So much may be repeated when the clock is put back while the server is off.</summary>
    private static readonly TimeSpan NotePeriod = TimeSpan.FromSeconds(30);

    /// <summary>A clock that was wrong for a while, and is right again, is this far behind at most.</summary>
    private static readonly TimeSpan Drift = TimeSpan.FromMinutes(1);

    /// <summary>Clocks that tell less, or as much as <see cref="End"/>, are wrong.</summary>
    private static readonly DateTimeOffset Beginning = new(2026, 1, 1, 0, 0, 0, TimeSpan.Zero);

    /// <summary>The game counts its seconds in 31 bits.</summary>
    private static readonly DateTimeOffset End = DateTimeOffset.FromUnixTimeSeconds(int.MaxValue);

    private readonly Lock _lock = new();
    private readonly TimeProvider _source;
    private readonly string _path;
    private readonly Action<string> _log;
    private DateTimeOffset _latest = Beginning;
    private DateTimeOffset _noted = DateTimeOffset.UnixEpoch;
    private TimeSpan _lead;

    public SteadyClock(TimeProvider source, string dataFolder, Action<string> log)
    {
        (_source, _path, _log) = (source, Path.Combine(dataFolder, FileName), log);
        Recall();
    }

    public override DateTimeOffset GetUtcNow()
    {
        lock (_lock)
        {
            var real = _source.GetUtcNow();
            if (_lead.Duration() > Drift && real > _latest - Drift && real < End)
                _lead = TimeSpan.Zero;
            var now = real + _lead;
            if (now < _latest || now >= End)
                _lead += _latest - now;
            else
                _latest = now;
            if (_latest - _noted >= NotePeriod)
                Note();
            return _latest;
        }
    }

    private void Recall()
    {
        try
        {
            if (File.Exists(_path) && File.ReadAllLines(_path) is [var latest, var lead]
                && DateTimeOffset.Parse(latest, CultureInfo.InvariantCulture) is var time && time < End)
            {
                (_latest, _lead) = (time, TimeSpan.Parse(lead, CultureInfo.InvariantCulture));
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or FormatException or OverflowException)
        {
            _log($"the last time can't be read: {e.Message}");
        }
    }

    private void Note()
    {
        _noted = _latest;
        try
        {
            AtomicFile.Write(_path, $"{_latest:O}\n{_lead:c}");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            _log($"the time can't be noted: {e.Message}");
        }
    }
}
