using System.Globalization;
using System.Numerics;
using Murvel.Server.Storage;

namespace Murvel.Server.Commands;

/// <summary>What a client sent with a command. The account is checked; it is missing only for open commands.</summary>
public sealed class CommandRequest(
    Account? account,
    IReadOnlyDictionary<string, string> fields,
    IReadOnlyDictionary<string, byte[]> files)
{
    public Account Account => account ?? throw new InvalidOperationException("an open command has no account");

    public string Text(string name) => fields.GetValueOrDefault(name, string.Empty);

    /// <summary>A number field; a missing or malformed one refuses the command.</summary>
    public T Number<T>(string name)
        where T : INumberBase<T> =>
        T.TryParse(Text(name), CultureInfo.InvariantCulture, out var number) && T.IsFinite(number)
            ? number
            : throw new CommandException($"bad field {name}");

    public byte[] File(string name) => files.TryGetValue(name, out var bytes) ? bytes : throw new CommandException($"no field {name}");
}
