using Murvel.Tools.Browsing;

namespace Murvel.Tools.Commands;

public sealed class BrowseCommand : ICommand
{
    public string Usage => "ADDRESS: opens a template, scene or mesh in a window, and again whenever the content changes";

    public int Run(string[] args)
    {
        if (args is not [var address])
            return CommandLine.Misused;

        using var browser = new Browser(address);
        while (!browser.IsClosing)
            browser.Step();
        return 0;
    }
}
