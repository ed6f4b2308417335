/*
 * Base of the global map event groups; it names "regular" as the tag for
 * RegularGlobalMapEventGroupData.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.GlobalMap;

[JsonInclude("regular", typeof(RegularGlobalMapEventGroupData))]
public class GlobalMapEventGroupData;
