namespace Murvel.Tools.Commands;

/// <summary>A command of the tools, called by its class's name: PackCommand is "pack".</summary>
public interface ICommand
{
    /// <summary>Its arguments and what it does, in one line.</summary>
    string Usage { get; }

    /// <returns>The exit code of the process.</returns>
    int Run(string[] args);
}
