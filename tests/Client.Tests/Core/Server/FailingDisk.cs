using Murvel.Client.Core;

namespace Murvel.Client.Tests.Core;

/// <summary>A save folder on a disk that can be full, and whose files can be read-only.</summary>
public sealed class FailingDisk(string path) : SaveFolder(path)
{
    /// <summary>Bytes that can still be written.</summary>
    public long Space { get; set; } = long.MaxValue;

    public HashSet<string> ReadOnly { get; } = [];

    /// <summary>It takes all that is written, and keeps something else.</summary>
    public bool Garbles { get; set; }

    public override FileStream OpenToWrite(string fullName) => ReadOnly.Contains(System.IO.Path.GetFileName(fullName))
        ? throw new UnauthorizedAccessException($"Access to {fullName} is denied.")
        : new Stream(this, fullName);

    private sealed class Stream(FailingDisk disk, string path)
        : FileStream(path, FileMode.OpenOrCreate, FileAccess.Write, FileShare.Read, bufferSize: 0)
    {
        /// <summary>As on a real disk, what still fits is written before the failure.</summary>
        public override void Write(byte[] buffer, int offset, int count)
        {
            var growth = Math.Max(0, Position + count - Length);
            var fits = Math.Min(growth, disk.Space);
            base.Write(disk.Garbles ? new byte[buffer.Length] : buffer, offset, (int)(count - growth + fits));
            disk.Space -= fits;
            if (fits < growth)
                throw new IOException("No space left on device");
        }

        public override void SetLength(long value)
        {
            if (disk.Space < long.MaxValue / 2)
                disk.Space += Math.Max(0, Length - value);
            base.SetLength(value);
        }
    }
}
