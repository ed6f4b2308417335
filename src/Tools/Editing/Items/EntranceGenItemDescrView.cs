using Murvel.Shared.Factories;

namespace Murvel.Tools.Editing;

/// <summary>A place where the player arrives.</summary>
[TypeKey<GenNodeComponentDescrView>("entrance")]
public sealed class EntranceGenItemDescrView : GenItemDescrView
{
    [DescrKey("entrance_id", Always = true)]
    public string EntranceId { get; set; } = "";
}
