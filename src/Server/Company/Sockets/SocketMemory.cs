namespace Murvel.Server.Company;

/// <summary>What waits for all clients together. When that is too much, those who are behind the most have to go.</summary>
public sealed class SocketMemory(long most = SocketMemory.Usual)
{
    private const long Usual = 512L << 20;

    /// <summary>Bytes that may always wait for one client.</summary>
    private const int Share = 64 * 1024;

    private long _taken;

    /// <param name="ofClient">All that now waits for the client.</param>
    /// <returns>False for one who is too far behind. The bytes count until they are given back even then.</returns>
    public bool Take(int bytes, int ofClient) => Interlocked.Add(ref _taken, bytes) <= most || ofClient <= Share;

    public void GiveBack(int bytes) => Interlocked.Add(ref _taken, -bytes);
}
