using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>How the window of a shed shows its livestock. The id is the sub type of the building.</summary>
public sealed class WorkbenchShedView(string id, RawNode node) : Description(id)
{
    public string LivestockIcon { get; } = node.GetAddress("livestock_icon");

    public string LivestockText { get; } = node.GetTerm("livestock_text");

    public string LivestockIncreaseIcon { get; } = node.GetAddress("livestock_increase_icon");

    public string NoFreeSpaceWarningText { get; } = node.GetTerm("no_free_space_warning_text");
}
