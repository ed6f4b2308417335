using System.Globalization;
using System.Text;
using Murvel.Platform.Diagnostics;
using Murvel.Platform.Pools;
using Murvel.Shared.Storage;

namespace Murvel.Client.Core;

/// <summary>
/// The ring of save files: each save overwrites the oldest. An index tells their order and checksums, twice, so that one damaged index
/// does no harm; without either, the files' own times serve.
/// </summary>
public sealed class SaveFileCircularList : IDisposable
{
    public const int MaxSave = 5;
    public const string FileName = "asn.fdat";
    public const string BackupFileName = "asn2.fdat";

    /// <summary>Where the saves of a progress go that the player has given up.</summary>
    public const string RemovedFolder = "removed";

    private const string Extension = ".sdat";
    private const int MaxRemoved = 10;

    /// <summary>The index keeps its length, so that it can be written on a full disk.</summary>
    private const string NoChecksum = "--------";

    private readonly SaveFolder _folder;
    private readonly Log _log;
    private readonly List<SaveFileStream> _queue = []; // The oldest first.
    private readonly SaveFileStream _queueStream;
    private readonly SaveFileStream _queueStreamBackup;
    private readonly StringBuilder _stringBuilder = new(1000);
    private readonly byte[] _buffer = new byte[2000];

    public SaveFileCircularList(SaveFolder folder, Log log)
    {
        (_folder, _log) = (folder, log);
        _queueStream = new SaveFileStream(folder, FileName);
        _queueStreamBackup = new SaveFileStream(folder, BackupFileName);
        Init();
    }

    /// <summary>The file of the newest save.</summary>
    public SaveFileStream GetLast() => _queue[^1];

    /// <summary>
    /// Makes the oldest file the newest, and empty: were it to keep its old save until the new one is written, a game that ends in
    /// between would go on from that. A file that can't be emptied is passed over, and the newest save is never given up.
    /// </summary>
    /// <param name="checksum">Of the save that will be written into it.</param>
    public SaveFileStream RollForward(string checksum)
    {
        for (var i = 0; i < _queue.Count - 1; i++)
        {
            var file = _queue[i];
            try
            {
                file.Clear();
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                _log.Error($"Save files: {e.Message}");
                continue;
            }

            _queue.RemoveAt(i);
            _queue.Add(file);
            file.Checksums = [checksum];
            if (SaveCurrentFile())
                return file;

            RollBackward();
            break;
        }

        throw new IOException("No save file can be written.");
    }

    /// <summary>Makes the newest file the oldest: its save is damaged, or was never written.</summary>
    public SaveFileStream RollBackward()
    {
        var file = GetLast();
        _queue.RemoveAt(_queue.Count - 1);
        _queue.Insert(0, file);
        SaveCurrentFile();
        return file;
    }

    /// <summary>
    /// Copies what can't be read to where no save overwrites it: another build, or somebody who helps the player, may read it yet.
    /// </summary>
    public void KeepCopies() => _queue.ForEach(KeepCopy);

    /// <inheritdoc cref="KeepCopies"/>
    public void KeepCopy(SaveFileStream file)
    {
        try
        {
            if (new FileInfo(file.FullName) is { Exists: true, Length: > 0 })
                File.Copy(file.FullName, file.FullName + ".broken", overwrite: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            _log.Error($"Save files: {e.Message}");
        }
    }

    /// <summary>
    /// Begins anew with empty files. The old ones go to a folder of their own: whoever said that the progress has ended may have been wrong.
    /// </summary>
    public void DeleteAll()
    {
        Dispose();
        var removed = Path.Combine(_folder.Path, RemovedFolder, DateTime.UtcNow.ToString("yyyyMMdd-HHmmss-fff", CultureInfo.InvariantCulture));
        PrivateFiles.CreateFolder(removed);
        var indexes = new[] { _queueStream.FullName, _queueStreamBackup.FullName }.Where(File.Exists);
        foreach (var file in Directory.GetFiles(_folder.Path, $"*{Extension}*").Concat(indexes)) // With the copies.
            File.Move(file, Path.Combine(removed, Path.GetFileName(file)));
        foreach (var older in Directory.GetDirectories(Path.GetDirectoryName(removed)!).OrderDescending(StringComparer.Ordinal).Skip(MaxRemoved))
            Directory.Delete(older, recursive: true);
        Init();
    }

    public void Dispose()
    {
        foreach (var file in _queue)
            file.Dispose();
        _queueStream.Dispose();
        _queueStreamBackup.Dispose();
    }

    private void Init()
    {
        LoadFileData();
        var missing = MaxSave - _queue.Count;
        if (missing == 0)
            return;

        for (var i = 0; i < missing; i++)
            _queue.Add(CreateFile(i));
        SaveCurrentFile();
    }

    private SaveFileStream CreateFile(int position)
    {
        var number = Random.Shared.Next(150000, 999999);
        var file = new SaveFileStream(_folder, string.Create(CultureInfo.InvariantCulture, $"/aforr{number}{position}{Extension}"));
        try
        {
            file.CreateEmpty();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            _log.Error($"Save files: {e.Message}");
        }

        return file;
    }

    private void LoadFileData()
    {
        var names = LoadQueueFromStream(_queueStream);
        if (names.Count < MaxSave && LoadQueueFromStream(_queueStreamBackup) is var backup && backup.Count > names.Count)
            names = backup;
        if (names.Count < MaxSave && LoadQueueFromDirectory() is var found && found.Count > names.Count)
            names = found; // Saves that no index names would be lost.

        _queue.Clear();
        var checksums = ReadChecksums();
        _queue.AddRange(names.Take(MaxSave).Select(name => new SaveFileStream(_folder, name) { Checksums = [.. checksums[name].Distinct()] }));
    }

    /// <summary>The lines after the names, which older games take for names of files that aren't there.</summary>
    private ILookup<string, string> ReadChecksums() =>
        $"{ReadIndex(_queueStream)}\n{ReadIndex(_queueStreamBackup)}".Split('\n', StringSplitOptions.TrimEntries)
            .Select(static line => line.Split(' '))
            .Where(static words => words is [_, var checksum] && checksum.Length == NoChecksum.Length && checksum != NoChecksum)
            .ToLookup(static words => words[0], static words => words[1]);

    private List<string> LoadQueueFromStream(SaveFileStream index) =>
        ReadIndex(index).Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .Where(name => name.EndsWith(Extension, StringComparison.Ordinal) && File.Exists(SaveFileStream.GetFullName(_folder, name)))
            .Distinct()
            .ToList();

    private string ReadIndex(SaveFileStream index)
    {
        try
        {
            return index.Read();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            _log.Error($"Save files: {e.Message}");
            return string.Empty;
        }
    }

    /// <summary>The newest files, the oldest of them first.</summary>
    private List<string> LoadQueueFromDirectory() =>
        new DirectoryInfo(_folder.Path).GetFiles("*" + Extension)
            .OrderBy(file => file.LastWriteTimeUtc)
            .TakeLast(MaxSave)
            .Select(file => "/" + file.Name)
            .ToList();

    /// <summary>False if the next start would go by an older order.</summary>
    private bool SaveCurrentFile()
    {
        _stringBuilder.Clear();
        foreach (var file in _queue)
            _stringBuilder.AppendLine(file.ShortName);
        foreach (var file in _queue)
        {
            foreach (var checksum in file.Checksums.DefaultIfEmpty(NoChecksum))
                _stringBuilder.Append(file.ShortName).Append(' ').AppendLine(checksum);
        }

        var length = Encoding.UTF8.GetBytes(_stringBuilder.ToString(), _buffer);
        return WriteIndex(_queueStream, length) & WriteIndex(_queueStreamBackup, length);
    }

    /// <summary>An index that can't be written is deleted: no order is better than a wrong one.</summary>
    private bool WriteIndex(SaveFileStream index, int length)
    {
        try
        {
            index.Write(_buffer, length);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            _log.Error($"Save files: {e.Message}");
            return TryDelete(index.FullName);
        }

        return true;
    }

    private bool TryDelete(string path)
    {
        try
        {
            File.Delete(path);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            _log.Error($"Save files: {e.Message}");
            return false;
        }
    }
}
