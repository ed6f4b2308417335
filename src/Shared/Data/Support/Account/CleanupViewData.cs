/*
 * Carries the number of the notice; a null reference in UserPersonalConfigData means none.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class CleanupViewData
{
    [JsonName("view")] public int View;
}
