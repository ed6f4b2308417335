using Murvel.Client.Core;
using Murvel.Platform.Assets;
using Murvel.Platform.Objects;

namespace Murvel.Client.Tests.Core;

public sealed class ContentIndexTests
{
    /// <summary>The compiler lists them, and a class that it left out would only be missed when its window opens.</summary>
    [Fact]
    public void EveryComponentCanBeNamedInContent()
    {
        var client = typeof(GameManager).Assembly;
        var classes = typeof(Component).Assembly.GetTypes().Concat(client.GetTypes())
            .Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(Component)));
        Assert.Equal(classes.Select(type => type.Name).Distinct().Order(), new Content(null, client).ComponentNames.Order());
    }
}
