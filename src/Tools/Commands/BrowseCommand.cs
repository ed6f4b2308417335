/*
 * Opens the address in a browser window and steps it until it is closed, except for the behaviours
 * panel, which belongs to PlayCommand.
 */
using Murvel.Tools.Browsing;
using Murvel.Tools.Panels;

namespace Murvel.Tools.Commands;

public sealed class BrowseCommand : ICommand
{
    public string Usage => "ADDRESS: opens a template, scene or mesh in a window, and again whenever the content changes\n"
        + "  browse behaviours: small trees at work, by topic, each on a body in a clearing";

    public int Run(string[] args)
    {
        if (args is not [var address])
            return CommandLine.Misused;
        // The title is passed on unchanged as the argument, and PlayCommand's exit code becomes
        // this command's.
        if (address == BehavioursPanel.Title)
            return new PlayCommand().Run(args);

        using var browser = new Browser(address);
        while (!browser.IsClosing)
            browser.Step();
        return 0;
    }
}
