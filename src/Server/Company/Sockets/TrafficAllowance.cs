using System.Diagnostics;

namespace Murvel.Server.Company;

/// <summary>What one client may send: far more than a player needs, and far less than fills another's backlog.</summary>
public sealed class TrafficAllowance
{
    private const int BytesPerSecond = 16 * 1024;
    private const int LargestBurst = 128 * 1024;

    /// <summary>Bytes that a message counts at least: it causes work, however short it is.</summary>
    private const int SmallestMessage = 256;

    private double _left = LargestBurst;
    private long _lastSpent = Stopwatch.GetTimestamp();

    /// <summary>False once it is used up.</summary>
    public bool TrySpend(int bytes)
    {
        var now = Stopwatch.GetTimestamp();
        _left = Math.Min(LargestBurst, _left + Stopwatch.GetElapsedTime(_lastSpent, now).TotalSeconds * BytesPerSecond)
            - Math.Max(bytes, SmallestMessage);
        _lastSpent = now;
        return _left >= 0;
    }
}
