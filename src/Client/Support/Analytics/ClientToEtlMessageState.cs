/*
 * Carries one pack through its uploads and looks after its cache file. Send starts a request, and
 * TakeResult, called repeatedly, turns a finished one into SendResult and counts a failure; after
 * that the pack may be sent again. CacheState writes the file and ClearCache deletes it, both
 * through Try, which logs file errors and returns false. LoadStatesFromCache rebuilds the packs of
 * an earlier run from their files. ClientToEtlManager makes these calls and decides when a pack
 * ends.
 */
using Murvel.Client.Core;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Extensions;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Analytics;

namespace Murvel.Client.Support;

/// <summary>One pack of events on its way to the server. Errors of its file are only logged.</summary>
/// <param name="folder">Where its cache file is kept.</param>
public sealed class ClientToEtlMessageState(ClientToEtlCache cache, string folder)
{
    private static readonly TimeSpan Timeout = TimeSpan.FromSeconds(30);

    /// <summary>
    /// Set only while an upload is on its way or its result hasn't been taken.
    /// </summary>
    private HttpExchange? _request;

    /// <summary>Null until an upload has ended.</summary>
    public bool? SendResult { get; private set; }

    public bool Sending => _request is not null;

    public List<Message> Messages => cache.Messages;

    public int FailedCount => cache.FailedCount;

    public bool CachedOk => cache is { Cached: true, CacheFailed: false };

    private string FilePath => Path.Combine(folder, cache.CacheFilename);

    /// <summary>The oldest first. A file that can't be read is deleted.</summary>
    public static List<ClientToEtlMessageState> LoadStatesFromCache(string folder)
    {
        var packs = new List<ClientToEtlCache>();
        // The outer Try covers listing the folder. Load catches its own errors, so one bad file
        // doesn't keep the others from loading.
        Try(() => Array.ForEach(ClientToEtlCache.GetCacheFiles(folder), Load));
        // The manager counts on this order to send and drop the oldest packs first.
        return [.. packs.OrderBy(pack => pack.Ts).Select(pack => new ClientToEtlMessageState(pack, folder))];

        void Load(string path)
        {
            try
            {
                packs.Add(ClientToEtlCache.DeserializeFromCacheFile(path));
            }
            catch (Exception e)
            {
                // One that ends too early was being written when the game was killed.
                if (e is not EndOfStreamException)
                    GameLog.Error("A file of analytics events failed", new ClientToEtlCacheException(e));
                Try(() => ClientToEtlCache.RemoveCacheFile(path));
            }
        }
    }

    public void Send(RequestManager requests, string url)
    {
        // A second request would replace the first, whose result would then be lost.
        if (Sending)
            throw new InvalidOperationException("The pack is being sent already.");

        var pack = cache.Packed;
        var form = new MultipartFormDataContent
        {
            { new ByteArrayContent(pack.Data), "data", "data.dat" },
            { new StringContent(cache.BuildNumber.ToStringLookup()), "build_number" },
            { new StringContent(cache.Ts.ToStringLookup(2)), "ts" },
            { new StringContent(cache.Guid), "guid" },
            { new StringContent(pack.Checksum.ToStringLookup()), "checksum" },
            { new StringContent(pack.Data.Length.ToStringLookup()), "length" },
            { new StringContent(pack.UncompressedLength.ToStringLookup()), "ulength" },
            { new StringContent(pack.MessageCount.ToStringLookup()), "count" },
        };
        var address = url + CommandTypeDescription.GetRequest(CommandType.cte_upload);
        // Forgets the last failure. OnQuit judges packs that are still being sent too, and would
        // otherwise act on the old result again.
        SendResult = null;
        _request = requests.StartExchange(new HttpRequestMessage(HttpMethod.Post, address) { Content = form }, Timeout);
    }

    /// <summary>Notes the result of the upload, if that has ended.</summary>
    public void TakeResult()
    {
        // Returns both when nothing was sent and when the upload is still running.
        if (_request is not { IsDone: true })
            return;

        // Only 200 counts as delivered; a 204 or a 500 is a failure and raises FailedCount.
        SendResult = _request.ResponseCode == 200;
        _request.Dispose();
        _request = null;
        if (SendResult == false)
            cache.IncSendFail();
    }

    /// <summary>Writes its file, once.</summary>
    public void CacheState()
    {
        // A pack that has its file already isn't written again, so repeated calls cost nothing.
        if (cache.Cached || Try(() => cache.SerializeToCacheFile(FilePath)))
            return;

        cache.SetCacheFailed();
        // A failed write can leave half a file behind, which the next run would try to load.
        Try(() => ClientToEtlCache.RemoveCacheFile(FilePath));
    }

    public void ClearCache()
    {
        // CachedOk is asked before ClearCached, which changes the state it reads. After a failed
        // write there is nothing to delete, as CacheState has tried that already.
        if (CachedOk)
            Try(() => ClientToEtlCache.RemoveCacheFile(FilePath));
        cache.ClearCached();
    }

    /// <summary>
    /// Catches only file and access errors; anything else goes on to the caller.
    /// </summary>
    private static bool Try(Action action)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            GameLog.Error("A file of analytics events failed", new ClientToEtlCacheException(e));
            return false;
        }
    }
}

/// <summary>Marks an error of the upload's files in the log.</summary>
public sealed class ClientToEtlCacheException(Exception cause) : Exception(string.Empty, cause);
