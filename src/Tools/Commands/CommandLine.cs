using System.Diagnostics;

namespace Murvel.Tools.Commands;

/// <summary>Finds and runs the command that the first argument names.</summary>
public static class CommandLine
{
    public const int Failed = 1;
    public const int Misused = 2;

    public static int Run(string[] args)
    {
        var commands = typeof(ICommand).Assembly.GetTypes()
            .Where(type => type.IsClass && !type.IsAbstract && type.IsAssignableTo(typeof(ICommand)))
            .ToDictionary(type => type.Name.Replace("Command", "").ToLowerInvariant());
        if (args.Length > 0 && commands.TryGetValue(args[0], out var command))
        {
            var result = Create(command).Run(args[1..]);
            if (result == Misused)
                Console.Error.WriteLine($"usage: {args[0]} {Create(command).Usage}");
            return result;
        }

        Console.Error.WriteLine("usage: Murvel.Tools COMMAND");
        foreach (var (name, type) in commands.OrderBy(pair => pair.Key))
            Console.Error.WriteLine($"  {name} {Create(type).Usage}");
        return Misused;
    }

    /// <summary>Begins a command beside this one, since a process can have one window.</summary>
    public static void Start(params IEnumerable<string> args)
    {
        // The program's own executable, or dotnet with its assembly.
        var program = Environment.ProcessPath!;
        string[] assembly = Path.GetFileNameWithoutExtension(program) == "dotnet" ? [Environment.GetCommandLineArgs()[0]] : [];
        Process.Start(program, [.. assembly, .. args]);
    }

    private static ICommand Create(Type type) => (ICommand)Activator.CreateInstance(type)!;
}
