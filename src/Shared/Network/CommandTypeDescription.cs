namespace Murvel.Shared.Network;

/// <summary>Turns commands into their names on the wire and back.</summary>
public static class CommandTypeDescription
{
    private static readonly Dictionary<CommandType, string> Names =
        Enum.GetValues<CommandType>().ToDictionary(command => command, command => command.ToString());

    public static string GetRequest(CommandType command) => Names[command];

    public static bool TryParse(string text, out CommandType command) => Enum.TryParse(text, ignoreCase: false, out command);
}
