using System.Text;
using System.Text.RegularExpressions;
using Murvel.Client.Core;
using Murvel.Shared.Network.Analytics;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

/// <summary>
/// The save and the log files, as they may leave the computer: without the keys by which somebody else could play the account.
/// </summary>
public static partial class ReportAttachments
{
    /// <summary>Bytes of a log. Its end is what matters.</summary>
    private const int LongestLog = 512 * 1024;

    private static readonly (string Name, string File)[] Logs =
        [("log", "output_log4net.txt"), ("last_log", "output_log4net.txt.1"), ("errors", "output_log4net_e.txt")];

    [GeneratedRegex("""
        "auth"\s*:\s*"[^"]*"
        """)]
    private static partial Regex SavedKey { get; }

    /// <param name="secrets">Texts that must not be in any of them.</param>
    /// <param name="onFailure">What can't be read is left out.</param>
    public static Dictionary<string, byte[]> Collect(
        LocalSaveSystem? saves, string folder, IReadOnlyCollection<string> secrets, Action<Exception> onFailure)
    {
        var files = new Dictionary<string, byte[]>();
        if (saves is not null)
            Add("save", () => PackSave(saves.GetLastSaveJson()));
        foreach (var (name, file) in Logs)
            Add(name, () => ReadLog(Path.Combine(folder, file), secrets));
        return files;

        void Add(string name, Func<byte[]> read)
        {
            try
            {
                if (read() is { Length: > 0 } content)
                    files[name] = content;
            }
            catch (Exception e) when (e is not OutOfMemoryException)
            {
                onFailure(new BugReportException(e.Message, e));
            }
        }
    }

    /// <summary>A save string, as the game's own files hold it.</summary>
    private static byte[] PackSave(string json)
    {
        if (json.Length == 0)
            return [];
        var (text, archive) = (Encoding.UTF8.GetBytes(SavedKey.Replace(json, "\"auth\":\"\"")), Array.Empty<byte>());
        var length = CryptoApi.CompressToBuffer(text, text.Length, ref archive);
        return Encoding.ASCII.GetBytes(Convert.ToBase64String(archive, 0, length));
    }

    private static byte[] ReadLog(string path, IReadOnlyCollection<string> secrets)
    {
        if (!File.Exists(path))
            return [];
        using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
        file.Seek(-Math.Min(file.Length, LongestLog), SeekOrigin.End);
        using var reader = new StreamReader(file, Encoding.UTF8);
        var text = new StringBuilder(reader.ReadToEnd());
        foreach (var secret in secrets.Where(secret => secret.Length > 0))
            text.Replace(secret, "***");
        return Encoding.UTF8.GetBytes(text.ToString());
    }
}
