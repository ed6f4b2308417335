using System.Net;
using System.Security.Cryptography;
using System.Text.Json;
using System.Threading.RateLimiting;
using Murvel.Shared.Serialization;

namespace Murvel.Server.Core;

/// <summary>The accounts and their sessions.</summary>
public sealed class AccountStore(Database database, ProfileStore profiles, GameServerOptions options) : IDisposable
{
    /// <summary>Characters of a uid or a key.</summary>
    public const int LongestName = 128;

    private const int SecretBytes = 24;

    private readonly PartitionedRateLimiter<IPAddress?> _newAccounts = PartitionedRateLimiter.Create((IPAddress? caller) =>
        RateLimitPartition.GetFixedWindowLimiter(Callers.NetworkOf(caller), _ => new FixedWindowRateLimiterOptions
        {
            PermitLimit = options.NewAccountsPerMinute,
            Window = TimeSpan.FromMinutes(1),
        }));

    /// <returns>None if the caller has made too many.</returns>
    public async Task<(string Uid, string Auth)?> CreateAsync(IPAddress? caller)
    {
        var (uid, auth) = (Guid.NewGuid().ToString("N"), NewSecret());
        return await OpenAsync(uid, auth, caller) is null ? null : (uid, auth);
    }

    /// <summary>
    /// The account, if the key is right. An unknown uid becomes an account with that key: a player whose server lost its data, or
    /// who moves to another one, goes on and uploads the progress there.
    /// </summary>
    public async Task<Account?> OpenAsync(string uid, string auth, IPAddress? caller)
    {
        if (uid.Length is 0 or > LongestName || auth.Length is 0 or > LongestName)
            return null;

        var record = await database.RunAsync(sql => Find(sql, uid)) ?? await AddAsync(uid, auth, caller);
        return Account.Matches(record?.AuthHash, auth) ? new Account(uid, record!.SessionHash) : null;
    }

    /// <summary>The earlier session ends.</summary>
    public async Task<string> StartSessionAsync(Account account)
    {
        var token = NewSecret();
        await database.RunAsync(sql =>
        {
            sql.Execute($"UPDATE accounts SET session_hash = {Account.Hash(token)} WHERE uid = {account.Uid}");
            sql.Execute($"INSERT OR IGNORE INTO public_uids VALUES ({account.PublicUid}, {account.Uid})");
        });
        return token;
    }

    public void Dispose() => _newAccounts.Dispose();

    private static AccountRecord? Find(Sql sql, string uid) => sql
        .Query($"SELECT auth_hash, session_hash FROM accounts WHERE uid = {uid}", row =>
            new AccountRecord((byte[])row[0], row[1] as byte[]))
        .SingleOrDefault();

    /// <summary>Earlier versions of the server kept each account in a file.</summary>
    private static AccountRecord? ReadAccountFile(string path)
    {
        try
        {
            return File.Exists(path)
                && JsonSerializer.Deserialize<AccountRecord>(File.ReadAllBytes(path)) is { AuthHash.Length: > 0 } record
                ? record
                : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static bool HoldsKey(RawNode player, string auth) =>
        player.GetValueOrDefault("auth") is string saved && Account.Matches(Account.Hash(saved), auth);

    private static string NewSecret() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(SecretBytes));

    private async Task<AccountRecord?> AddAsync(string uid, string auth, IPAddress? caller)
    {
        var folder = PlayerFolder.Of(options.DataFolder, uid);
        var record = ReadAccountFile(Path.Combine(folder, "account.json"));
        if (record is null)
        {
            using var permit = _newAccounts.AttemptAcquire(caller);

            // A player with files but no record that can be read has to show the key that the stored save holds.
            if (!permit.IsAcquired || Directory.Exists(folder) && !HoldsKey(await profiles.ReadPlayerAsync(uid), auth))
                return null;
            record = new AccountRecord(Account.Hash(auth), null);
        }

        return await database.RunAsync(sql =>
        {
            sql.Execute(
                $"INSERT OR IGNORE INTO accounts (uid, auth_hash, session_hash) VALUES ({uid}, {record.AuthHash}, {record.SessionHash})");
            return Find(sql, uid);
        });
    }

    private sealed record AccountRecord(byte[] AuthHash, byte[]? SessionHash);
}
