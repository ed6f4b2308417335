using System.Globalization;
using System.Net;
using System.Numerics;

namespace Murvel.Server.Core;

/// <summary>What a client sent with a command. The account is checked; it is missing only for open commands.</summary>
public sealed class CommandRequest(
    Account? account,
    IPAddress? caller,
    IReadOnlyDictionary<string, string> fields,
    IReadOnlyDictionary<string, byte[]> files)
{
    public Account Account => account ?? throw new InvalidOperationException("an open command has no account");

    public IPAddress? Caller { get; } = caller;

    /// <summary>A text field, empty if it is missing; one that is too long refuses the command.</summary>
    /// <param name="longest">Characters; by default enough for an id.</param>
    public string Text(string name, int longest = AccountStore.LongestName) =>
        fields.GetValueOrDefault(name, string.Empty) is var text && text.Length <= longest
            ? text
            : throw new CommandException($"bad field {name}");

    /// <summary>A text field that names something, and so can't be empty.</summary>
    public string Id(string name) => Text(name) is { Length: > 0 } id ? id : throw new CommandException($"no field {name}");

    /// <summary>A number field; a missing or malformed one refuses the command.</summary>
    public T Number<T>(string name)
        where T : INumberBase<T> =>
        T.TryParse(Text(name), CultureInfo.InvariantCulture, out var number) && T.IsFinite(number)
            ? number
            : throw new CommandException($"bad field {name}");

    public bool HasFile(string name) => files.ContainsKey(name);

    public byte[] File(string name) => files.TryGetValue(name, out var bytes) ? bytes : throw new CommandException($"no field {name}");
}
