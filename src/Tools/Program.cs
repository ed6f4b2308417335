using Murvel.Tools.Commands;

return CommandLine.Run(args);
