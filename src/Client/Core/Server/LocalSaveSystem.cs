using System.Diagnostics;
using Murvel.Platform.Diagnostics;
using Murvel.Shared.Data;
using Murvel.Shared.Migrations;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Core;

/// <summary>Keeps the profile on this device: the last five saves, of which the newest that is whole is read at the next start.</summary>
/// <remarks>A save is compressed and written on another thread. Whatever else is asked for meanwhile waits until it is done.</remarks>
public sealed class LocalSaveSystem(SaveFolder folder, Log log) : IDisposable
{
    /// <summary>Milliseconds; a longer serialisation is felt as a hitch.</summary>
    private const int NoticedTime = 33;

    private readonly SaveBuffer _saveBuffer = SaveBuffer.AsJsonBuffer();
    private SaveFileCircularList? _circularList;
    private Task<SaveOutcome> _writing = Task.FromResult(SaveOutcome.Failed);
    private bool _comesFromOlderData;

    /// <summary>Files that the search has given up.</summary>
    private int _givenUp;

    private bool _hasDamaged;

    /// <summary>No other is left, so a damaged one that can be read has to do.</summary>
    private bool _takesDamaged;

    private SaveFileCircularList CircularList
    {
        get
        {
            _writing.Wait();
            return _circularList ?? throw new InvalidOperationException("The local saves are closed.");
        }
    }

    /// <summary>Fails if the folder can't be written, read back, and filled with 5 MiB.</summary>
    public static void TestDiskReadWriteVolume(string folderPath) => DiskTest.Run(folderPath);

    /// <summary>None for what is no profile.</summary>
    public static int? DataVersionOf(RawNode save) =>
        (save.GetValueOrDefault("player") as RawNode)?.GetValueOrDefault("data_version") is RawNode data ? data.GetValueOrDefault("version") as int? : null;

    public void Init()
    {
        _circularList = new SaveFileCircularList(folder, log);
        BeginSearch();
    }

    /// <summary>Saves the profile over the oldest save, and waits for the disk.</summary>
    /// <param name="serialized">The buffer holds the profile, so it can be uploaded even if the disk fails.</param>
    /// <returns>True once the save is on the disk.</returns>
    public bool Save(ProfileData profile, out bool serialized)
    {
        var outcome = BeginSave(profile).Result;
        serialized = outcome != SaveOutcome.Failed;
        return outcome == SaveOutcome.OnDisk;
    }

    /// <summary>
    /// Saves the profile as it is now. Its records may change as soon as this returns, but the save is safe only when the task has ended.
    /// That never fails.
    /// </summary>
    public Task<SaveOutcome> BeginSave(ProfileData profile)
    {
        var list = CircularList;
        log.Info($"CryptoManager: Save revision:{profile.Player.LastSaveRevision}");
        var watch = Stopwatch.StartNew();
        if (!TryWriteRecords(profile))
            return _writing = Task.FromResult(SaveOutcome.Failed);

        if (watch.ElapsedMilliseconds > NoticedTime)
            log.Info($"PERF: sync save time {watch.ElapsedMilliseconds}");
        return _writing = Task.Run(() => TryCompress() ? WriteBufferToFile(list) : SaveOutcome.Failed);
    }

    /// <summary>The archive of the last save; empty before the first.</summary>
    public byte[] GetArchiveBufferAlloc()
    {
        _writing.Wait();
        return _saveBuffer.GetArchiveBufferAlloc();
    }

    /// <summary>The newest save that is whole, or an empty tree.</summary>
    /// <param name="rawText">The text of the file it came from.</param>
    public RawNode SearchLastSaveData(out string rawText)
    {
        rawText = string.Empty;
        for (; _givenUp < SaveFileCircularList.MaxSave; GiveUp())
        {
            var file = CircularList.GetLast();
            rawText = ReadFile(file);
            if (!_takesDamaged && rawText.Length > 0 && !file.IsWhole(rawText))
            {
                _hasDamaged = true;
                LogUnreadable(new InvalidDataException($"{file.ShortName} has another checksum"));
            }
            else if (JSONUtil.TryParseText(GetCurrentSave(rawText), out var save, LogUnreadable) && save is not null)
            {
                _comesFromOlderData = (DataVersionOf(save) ?? 0) < MigrationManager.GetLastVersion();
                return save;
            }
        }

        CircularList.KeepCopies();
        if (!_hasDamaged || _takesDamaged)
            return [];
        (_givenUp, _takesDamaged) = (0, true);
        return SearchLastSaveData(out rawText);
    }

    /// <summary>The next older save, when the last one that was found can be read but is no profile. That is kept, for somebody who helps.</summary>
    /// <returns>None if there is no other.</returns>
    public RawNode? SearchOlderSaveData(out string rawText)
    {
        CircularList.KeepCopy(CircularList.GetLast());
        GiveUp();
        return SearchLastSaveData(out rawText) is { Count: > 0 } save ? save : null;
    }

    public void DeleteAll() => CircularList.DeleteAll();

    /// <summary>The text of the newest file, also while the saves are closed.</summary>
    public string GetLastSaveData()
    {
        if (_circularList is not null)
            return ReadFile(CircularList.GetLast());

        using var list = new SaveFileCircularList(folder, log);
        return ReadFile(list.GetLast());
    }

    /// <summary>The same as JSON; empty if it can't be read.</summary>
    public string GetLastSaveJson() => GetCurrentSave(GetLastSaveData());

    public void InvalidateLastSave() => CircularList.RollBackward();

    public void Dispose()
    {
        _writing.Wait();
        _circularList?.Dispose();
        _circularList = null;
    }

    private void BeginSearch() => (_givenUp, _hasDamaged, _takesDamaged) = (0, false, false);

    /// <summary>After all five the order is what it was.</summary>
    private void GiveUp()
    {
        CircularList.RollBackward();
        _givenUp++;
    }

    private bool TryWriteRecords(ProfileData profile) => Try(() =>
    {
        _saveBuffer.Clear();
        DataToJsonGen.SerializeProfileData(_saveBuffer.Writer!, profile);
    });

    private bool TryCompress() => Try(() =>
    {
        _saveBuffer.ValidateSyntax();
        _saveBuffer.Compress();
    });

    private bool Try(Action step)
    {
        try
        {
            step();
            return true;
        }
        catch (Exception e)
        {
            log.Exception(e);
            return false;
        }
    }

    private SaveOutcome WriteBufferToFile(SaveFileCircularList list)
    {
        try
        {
            var save = _saveBuffer.CompressedBytes.AsSpan(0, _saveBuffer.CompressedBytesLength);
            var file = list.RollForward(SaveFileStream.ChecksumOf(save));
            try
            {
                file.Write(_saveBuffer.CompressedBytes, _saveBuffer.CompressedBytesLength);
                ProveFirstOfNewData(file);
                BeginSearch();
                return SaveOutcome.OnDisk;
            }
            catch
            {
                // The next try takes this file again. On a full disk every other save would else be given up, one by one.
                list.RollBackward();
                throw;
            }
        }
        catch (Exception e)
        {
            log.Error($"CryptoManager: the save can't be written: {(e is IOException or UnauthorizedAccessException ? e.Message : e)}");
            return SaveOutcome.InMemory;
        }
    }

    /// <summary>
    /// The first save after a migration has to come back whole before another one follows. Until then all take the same file,
    /// so the save from before the migration stays.
    /// </summary>
    private void ProveFirstOfNewData(SaveFileStream file)
    {
        if (!_comesFromOlderData)
            return;

        try
        {
            JsonToData.DeserealizeText<ProfileData>(GetCurrentSave(file.Read()));
        }
        catch (Exception e) when (e is not IOException)
        {
            throw new IOException($"the migrated save doesn't come back: {e.Message}", e);
        }

        _comesFromOlderData = false;
    }

    private string ReadFile(SaveFileStream file)
    {
        try
        {
            return file.Read();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            LogUnreadable(e);
            return string.Empty;
        }
    }

    /// <summary>The JSON of a save; old saves were Base64 without compression, or plain text.</summary>
    private string GetCurrentSave(string text)
    {
        if (text.Length == 0)
            return text;

        return TryDecode(save => CryptoApi.DecompressBase64Alloc(save, limitCheck: true), text)
            ?? TryDecode(CryptoApi.DecodeBase64Alloc, text)
            ?? text;
    }

    private string? TryDecode(Func<string, string> decode, string text)
    {
        try
        {
            return decode(text) is { Length: > 0 } save ? save : null;
        }
        catch (Exception e) when (e is FormatException or ArgumentException)
        {
            LogUnreadable(e);
            return null;
        }
    }

    private void LogUnreadable(Exception cause) => log.Exception(new SaveLoadException(cause.Message, cause));
}
