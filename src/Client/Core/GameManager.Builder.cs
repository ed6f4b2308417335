using Murvel.Client.Home;
using Murvel.Platform.Templates;

namespace Murvel.Client.Core;

public sealed partial class GameManager
{
    /// <summary>A switch for developers: every intact building can be used, and the builder repairs broken ones for nothing.</summary>
    [Authored] public bool TestBreakHomeBuildings { get; set; }

    /// <summary>None without a world.</summary>
    public NewBuldingNotifications? NewBuildings => Parts.Find<NewBuldingNotifications>();
}
