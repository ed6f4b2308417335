using Murvel.Platform.Rendering;
using Murvel.Tools.Commands;

try
{
    return CommandLine.Run(args);
}
catch (NoDisplayException error)
{
    Console.Error.WriteLine(error.Message);
    return CommandLine.Failed;
}
