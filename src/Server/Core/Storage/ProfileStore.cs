using System.Collections.Concurrent;
using System.Globalization;
using System.Text.Json;
using Microsoft.Extensions.Caching.Memory;
using Murvel.Shared.Serialization;
using Murvel.Shared.Storage;

namespace Murvel.Server.Core;

/// <summary>The newest save of every player, and the backups of replaced ones.</summary>
/// <param name="diskReserve">Bytes that stay free for the players who are here already.</param>
public sealed class ProfileStore(string dataFolder, TimeProvider time, long diskReserve = 0)
{
    /// <summary>Backups of one player; older ones go.</summary>
    private const int MaxBackups = 10;

    private const int MaxBackupBytes = 16 * 1024 * 1024;

    /// <summary>
    /// A client that was closed right after an upload may go on from a local save up to this much older, in seconds of play. It
    /// could never upload again if that were refused while its game waits for the upload.
    /// </summary>
    private const int RevisionTolerance = 1;

    /// <summary>An upload of a few kilobytes may become a text of megabytes.</summary>
    private const int UnpackedAtOnce = 4;

    /// <summary>Bytes of what is remembered for players who look at others.</summary>
    private const long MostPublic = 64 << 20;

    private readonly ConcurrentDictionary<string, Slot> _slots = new();
    private readonly SemaphoreSlim _unpacking = new(UnpackedAtOnce);
    private readonly MemoryCache _public = new(new MemoryCacheOptions { SizeLimit = MostPublic });

    /// <summary>The disk has room for more than the players who are here.</summary>
    public bool HasRoom => diskReserve == 0 || new DriveInfo(dataFolder).AvailableFreeSpace > diskReserve;

    public Task<StoredSave?> FindAsync(string uid) => WithSlotAsync(uid, _ => SaveFile.Read(SavePath(uid)));

    /// <summary>Takes something out of the player's record in the stored save, which is empty if there is none.</summary>
    /// <param name="parts">The keys of the record that it needs.</param>
    public async Task<T> ReadPlayerAsync<T>(string uid, Func<RawNode, T> read, params string[] parts) =>
        await ReadPlayerAsync(uid, await FindAsync(uid), read, parts);

    /// <inheritdoc cref="ReadPlayerAsync{T}(string, Func{RawNode, T}, string[])"/>
    public async Task<T> ReadPlayerAsync<T>(string uid, StoredSave? save, Func<RawNode, T> read, params string[] parts)
    {
        if (save is null)
            return read([]);

        // One save of each player, so that nobody's hold up the others'.
        var slot = SlotOf(uid);
        await slot.Reading.WaitAsync();
        await _unpacking.WaitAsync();
        try
        {
            return read(SavedPlayer.Read(save.Archive, parts));
        }
        finally
        {
            _unpacking.Release();
            slot.Reading.Release();
        }
    }

    /// <summary>What other players get to see, as JSON. It is made once for each save, however many ask. Empty without a profile.</summary>
    public Task<string> FindPublicAsync(string uid) => WithSlotAsync(uid, async _ =>
    {
        if (_public.Get<string>(uid) is { } known)
            return known;

        var view = await ReadPlayerAsync(uid, SaveFile.Read(SavePath(uid)), PublicProfile.Write, PublicProfile.Parts);
        return _public.Set(uid, view, new MemoryCacheEntryOptions { Size = view.Length * sizeof(char) });
    });

    /// <summary>False for a save older than the stored one of the same progress: a delayed upload that a later one overtook.</summary>
    /// <param name="prove">Throws if the caller may no longer save. No other save can come between this and the storing.</param>
    public Task<bool> TryStoreAsync(string uid, StoredSave save, Func<Task>? prove = null) => WithSlotAsync(uid, async slot =>
    {
        if (prove is not null)
            await prove();
        var stored = slot.Newest ??= SaveFile.Read(SavePath(uid));
        if (stored is not null && stored.ProgressId == save.ProgressId && save.Revision < stored.Revision - RevisionTolerance)
            return false;

        if (stored is null && !HasRoom)
            throw new CommandException(CommandException.NoRoom);
        if (stored is not null && stored.ProgressId != save.ProgressId)
            KeepReplaced(uid, stored.Revision);
        SaveFile.Write(SavePath(uid), save);
        slot.Newest = save with { Archive = [] };
        _public.Remove(uid);
        return true;
    });

    public Task StoreBackupAsync(string uid, IReadOnlyDictionary<string, string> report) => WithSlotAsync(uid, _ =>
    {
        Keep(uid, "backups", $"{Stamp()}.json", JsonSerializer.SerializeToUtf8Bytes(report, StoredJson.Default.IReadOnlyDictionaryStringString));
        return true;
    });

    /// <summary>Named by revision, so that the progress that went furthest stays longest.</summary>
    private void KeepReplaced(string uid, long revision) =>
        Keep(uid, "replaced", $"{Math.Max(0, revision):D19}-{Stamp()}.dat", File.ReadAllBytes(SavePath(uid)));

    /// <summary>Adds a file to a folder of the player's, and makes room for it among those whose names come first.</summary>
    private void Keep(string uid, string kind, string name, byte[] content)
    {
        if (!HasRoom)
            return;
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

    private Task<T> WithSlotAsync<T>(string uid, Func<Slot, T> work) => WithSlotAsync(uid, slot => Task.FromResult(work(slot)));

    private async Task<T> WithSlotAsync<T>(string uid, Func<Slot, Task<T>> work)
    {
        var slot = SlotOf(uid);
        await slot.Gate.WaitAsync();
        try
        {
            return await work(slot);
        }
        finally
        {
            slot.Gate.Release();
        }
    }

    private Slot SlotOf(string uid) => _slots.GetOrAdd(uid, _ => new Slot());

    private sealed class Slot
    {
        public SemaphoreSlim Gate { get; } = new(1);

        public SemaphoreSlim Reading { get; } = new(1);

        /// <summary>What is known of the stored save, without its archive.</summary>
        public StoredSave? Newest { get; set; }
    }
}
