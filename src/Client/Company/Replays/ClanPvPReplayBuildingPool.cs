using Murvel.Client.Core;
using Murvel.Platform.Templates;

namespace Murvel.Client.Company;

/// <summary>The icons of buildings, each kind with a pattern of its own.</summary>
public sealed class ClanPvPReplayBuildingPool : ClanPvPReplayPool
{
    /// <summary>Sub types of buildings, in the order of their patterns. The others take the common one.</summary>
    [Authored] private string[] _subTypes = [];
    [Authored] private ControllerBase[] _prefabs = [];

    public ClanPvPReplayBuildingController CreateBuilding(short id, string subType) =>
        (ClanPvPReplayBuildingController)Create(id, _prefabs.ElementAtOrDefault(Array.IndexOf(_subTypes, subType)));
}
