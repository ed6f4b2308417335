using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Murvel.Shared.Storage;

namespace Murvel.Server.Storage;

/// <summary>The accounts and their sessions.</summary>
public sealed class AccountStore(string dataFolder)
{
    private const int SecretBytes = 24;

    private readonly ConcurrentDictionary<string, Lazy<Account>> _accounts = new();

    public (string Uid, string Auth) Create()
    {
        var uid = Guid.NewGuid().ToString("N");
        var auth = NewSecret();
        Open(uid, auth);
        return (uid, auth);
    }

    /// <summary>
    /// The account, if the key is right. An unknown uid becomes an account with that key: a player whose server lost its data, or
    /// who moves to another one, goes on and uploads the progress there.
    /// </summary>
    public Account? Open(string uid, string auth)
    {
        if (uid.Length == 0 || auth.Length == 0)
            return null;

        var hash = Hash(auth);
        var entry = _accounts.GetOrAdd(uid, _ => new Lazy<Account>(() => Load(uid) ?? Add(uid, hash)));
        try
        {
            return CryptographicOperations.FixedTimeEquals(entry.Value.AuthHash, hash) ? entry.Value : null;
        }
        catch
        {
            _accounts.TryRemove(uid, out _); // An entry remembers its failure, and the disk may be well the next time.
            throw;
        }
    }

    public string StartSession(Account account)
    {
        var token = NewSecret();
        lock (account)
        {
            var running = account.SessionHash;
            account.SessionHash = Hash(token);
            try
            {
                Save(account);
            }
            catch
            {
                account.SessionHash = running; // Nobody gets the new token, so the old one has to go on.
                throw;
            }
        }

        return token;
    }

    public bool IsSession(Account account, string token) =>
        account.SessionHash is { } hash && CryptographicOperations.FixedTimeEquals(hash, Hash(token));

    /// <summary>None for a damaged file, too: its player would else be shut out for good.</summary>
    private Account? Load(string uid)
    {
        var path = PathOf(uid);
        try
        {
            return File.Exists(path) && JsonSerializer.Deserialize<Account>(File.ReadAllBytes(path)) is { AuthHash: not null } account
                ? account
                : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private Account Add(string uid, byte[] authHash)
    {
        var account = new Account(uid, authHash);
        Save(account);
        return account;
    }

    private void Save(Account account) => AtomicFile.Write(PathOf(account.Uid), JsonSerializer.SerializeToUtf8Bytes(account));

    private string PathOf(string uid) => Path.Combine(PlayerFolder.Of(dataFolder, uid), "account.json");

    private static string NewSecret() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(SecretBytes));

    private static byte[] Hash(string secret) => SHA256.HashData(Encoding.UTF8.GetBytes(secret));
}
