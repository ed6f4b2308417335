/*
 * Runs the command line; a missing display or trouble with files ends in a message and a failing
 * exit code.
 */
using Murvel.Platform.Rendering;
using Murvel.Tools.Commands;

try
{
    return CommandLine.Run(args);
}
catch (Exception error) when (error is NoDisplayException or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(error.Message);
    return CommandLine.Failed;
}
