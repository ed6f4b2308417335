using System.Text.Json;
using Murvel.Platform.Diagnostics;
using Murvel.Shared.Storage;

namespace Murvel.Client.Core;

/// <summary>
/// The account's id and key once more, beside the saves. When all of those are lost, the server's copy of the progress can be found
/// by them.
/// </summary>
public sealed class AccountFile(string folder, Log log)
{
    private readonly string _path = Path.Combine(folder, "account.json");

    /// <summary>None if there is no account yet, or the file can't be read.</summary>
    public AuthData? Read()
    {
        try
        {
            return File.Exists(_path)
                && JsonSerializer.Deserialize(File.ReadAllText(_path), StoredJson.Default.AuthData) is { Uid.Length: > 0, Auth.Length: > 0 } account
                ? account
                : null;
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            log.Warning($"the account's file can't be read: {e.GetType().Name}"); // Its message may hold the key.
            return null;
        }
    }

    public void Write(AuthData account)
    {
        if (Read() == account)
            return;
        try
        {
            AtomicFile.Write(_path, JsonSerializer.Serialize(account, StoredJson.Default.AuthData));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            log.Error($"the account's file can't be written: {e.Message}");
        }
    }

    /// <summary>The next start makes a new account.</summary>
    public void Delete() => File.Delete(_path);
}
