using System.Diagnostics;
using System.Globalization;

namespace Murvel.Client.Core;

/// <summary>Describes the memory in use, and how much it changed since the last time.</summary>
public sealed class MemoryCounters
{
    private static readonly string[] SizeMetrics = ["b", "Kb", "Mb", "Gb", "Tb"];

    private readonly long[] _last = new long[4];
    private readonly long[] _lastPercent = new long[2];

    /// <summary>The managed heap: used size, heap size, its share of the device's memory.</summary>
    public string ManagedHeap { get; private set; } = string.Empty;

    /// <summary>The whole process: resident size, reserved size, its share of the device's memory.</summary>
    public string ProcessHeap { get; private set; } = string.Empty;

    public void Tick()
    {
        var heap = GC.GetGCMemoryInfo();
        var (resident, reserved) = ReadProcess();
        var device = Math.Max(1, heap.TotalAvailableMemoryBytes);
        ManagedHeap = Describe(0, GC.GetTotalMemory(forceFullCollection: false), heap.HeapSizeBytes, device);
        ProcessHeap = Describe(1, resident, reserved, device);
    }

    /// <summary>Such as "2.00Kb"; a change above one kilobyte has its sign.</summary>
    public static string ToSizeText(long bytes, bool isDelta = false)
    {
        var size = Math.Abs(bytes);
        if (size <= 1024)
            return bytes.ToString(CultureInfo.InvariantCulture);

        var unit = 0;
        var quotient = (double)size;
        for (; unit < SizeMetrics.Length - 1 && quotient > 1024; unit++)
            quotient /= 1024;
        var sign = bytes < 0 ? "-" : isDelta ? "+" : string.Empty;
        return sign + quotient.ToString(quotient >= 9.995 ? "0.0" : "0.00", CultureInfo.InvariantCulture) + SizeMetrics[unit];
    }

    /// <summary>The general way reads a file for each thread of the process.</summary>
    private static (long Resident, long Reserved) ReadProcess()
    {
        if (OperatingSystem.IsLinux() && File.ReadAllText("/proc/self/statm").Split(' ') is [_, var resident, _, _, _, var data, ..])
            return (InBytes(resident), InBytes(data));

        using var process = Process.GetCurrentProcess();
        return (process.WorkingSet64, process.PrivateMemorySize64);

        static long InBytes(string pages) => long.Parse(pages, CultureInfo.InvariantCulture) * Environment.SystemPageSize;
    }

    private string Describe(int counter, long used, long size, long device)
    {
        var percent = size * 100 / device;
        var text = $"{WithDelta(counter * 2, used)} {WithDelta((counter * 2) + 1, size)} " +
            $"{percent}%({percent - _lastPercent[counter]:+0;-0;0}%)";
        _lastPercent[counter] = percent;
        return text;
    }

    private string WithDelta(int index, long value)
    {
        var text = $"{ToSizeText(value)}({ToSizeText(value - _last[index], isDelta: true)})";
        _last[index] = value;
        return text;
    }
}
