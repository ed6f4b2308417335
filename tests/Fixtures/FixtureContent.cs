using Murvel.Client.Core;
using Murvel.Platform.Assets;

namespace Murvel.Fixtures;

/// <summary>
/// The game's content with two scenes that use most of the platform and none of the rules: a clearing and a trading post.
/// </summary>
public static class FixtureContent
{
    public static Content Create()
    {
        var game = Content.FindFolder() ?? throw new DirectoryNotFoundException("The game's content is not above the program.");
        return new Content(game, typeof(GameManager).Assembly, typeof(FixtureContent).Assembly)
        {
            ExtraFolder = Path.GetFullPath(Path.Combine(game, "..", "tests", "Fixtures", "content")),
        };
    }
}
