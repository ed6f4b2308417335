/*
 * Serves as the base of event groups and links the name "regular" to
 * RegularGlobalMapEventGroupData.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[JsonInclude("regular", typeof(RegularGlobalMapEventGroupData))]
public class GlobalMapEventGroupData;
