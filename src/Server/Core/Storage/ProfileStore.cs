using System.Collections.Concurrent;
using System.Globalization;
using System.Text.Json;
using Murvel.Shared.Serialization;
using Murvel.Shared.Storage;

namespace Murvel.Server.Core;

/// <summary>The newest save of every player, and the backups of replaced ones.</summary>
public sealed class ProfileStore(string dataFolder, TimeProvider time)
{
    /// <summary>Backups of one player; older ones go.</summary>
    private const int MaxBackups = 10;

    private const int MaxBackupBytes = 16 * 1024 * 1024;

    /// <summary>
    /// A client that was closed right after an upload may go on from a local save up to this much older, in seconds of play. It
    /// could never upload again if that were refused while its game waits for the upload.
    /// </summary>
    private const int RevisionTolerance = 1;

    /// <summary>Saves that are unpacked at once, each of which takes many times its size.</summary>
    private const int MaxUnpacked = 4;

    private readonly ConcurrentDictionary<string, Slot> _slots = new();
    private readonly SemaphoreSlim _unpacking = new(MaxUnpacked);

    public Task<StoredSave?> FindAsync(string uid) => WithSlotAsync(uid, _ => SaveFile.Read(SavePath(uid)));

    /// <summary>The player's record in the stored save; empty if there is none.</summary>
    public async Task<RawNode> ReadPlayerAsync(string uid) => await FindAsync(uid) is { } save ? await ReadPlayerAsync(save) : [];

    /// <summary>The player's record in a save; empty if there is none. Waits while many others are being read.</summary>
    public async Task<RawNode> ReadPlayerAsync(StoredSave save)
    {
        await _unpacking.WaitAsync();
        try
        {
            return JSONUtil.ReadJsonUnwrap(CryptoApi.DecompressAlloc(save.Archive, limitCheck: true)).TryGetNode("player") ?? [];
        }
        catch (Exception e) when (e is not OutOfMemoryException)
        {
            return []; // Whatever was uploaded, it is no profile.
        }
        finally
        {
            _unpacking.Release();
        }
    }

    /// <summary>False for a save older than the stored one of the same progress: a delayed upload that a later one overtook.</summary>
    public Task<bool> TryStoreAsync(string uid, StoredSave save) => WithSlotAsync(uid, slot =>
    {
        var stored = slot.Newest ??= SaveFile.Read(SavePath(uid));
        if (stored is not null && stored.ProgressId == save.ProgressId && save.Revision < stored.Revision - RevisionTolerance)
            return false;

        if (stored is not null && stored.ProgressId != save.ProgressId)
            KeepReplaced(uid, stored.Revision);
        SaveFile.Write(SavePath(uid), save);
        slot.Newest = save with { Archive = [] };
        return true;
    });

    public Task StoreBackupAsync(string uid, IReadOnlyDictionary<string, string> report) => WithSlotAsync(uid, _ =>
    {
        Keep(uid, "backups", $"{Stamp()}.json", JsonSerializer.SerializeToUtf8Bytes(report));
        return true;
    });

    /// <summary>Named by revision, so that the progress that went furthest stays longest.</summary>
    private void KeepReplaced(string uid, long revision) =>
        Keep(uid, "replaced", $"{Math.Max(0, revision):D19}-{Stamp()}.dat", File.ReadAllBytes(SavePath(uid)));

    /// <summary>Adds a file to a folder of the player's, and makes room for it among those whose names come first.</summary>
    private void Keep(string uid, string kind, string name, byte[] content)
    {
        var path = Path.Combine(PlayerFolder.Of(dataFolder, uid), kind, name);
        AtomicFile.Write(path, content);

        var (count, bytes) = (1, (long)content.Length);
        var others = new FileInfo(path).Directory!.GetFiles().Where(file => file.Name != name);
        foreach (var file in others.OrderByDescending(file => file.Name, StringComparer.Ordinal))
        {
            if (++count > MaxBackups || (bytes += file.Length) > MaxBackupBytes)
                file.Delete();
        }
    }

    private string Stamp() => time.GetUtcNow().ToString("yyyyMMdd-HHmmss-fffffff", CultureInfo.InvariantCulture);

    private string SavePath(string uid) => Path.Combine(PlayerFolder.Of(dataFolder, uid), "save.dat");

    private async Task<T> WithSlotAsync<T>(string uid, Func<Slot, T> work)
    {
        var slot = _slots.GetOrAdd(uid, _ => new Slot());
        await slot.Gate.WaitAsync();
        try
        {
            return work(slot);
        }
        finally
        {
            slot.Gate.Release();
        }
    }

    private sealed class Slot
    {
        public SemaphoreSlim Gate { get; } = new(1);

        /// <summary>What is known of the stored save, without its archive.</summary>
        public StoredSave? Newest { get; set; }
    }
}
