using Murvel.Client.Challenges;
using Murvel.Client.Company;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <content>Fights with rules of their own.</content>
public sealed partial class BattleController
{
    [Authored] public SpiritCaveController SpiritCaveController { get; private set; }

    [NotAuthored] public InvasionController InvasionController { get; private set; } = null!;

    /// <summary>None until the characters are ready.</summary>
    [NotAuthored] public ClanPvPController? ClanPvPController { get; private set; }

    /// <summary>It enters and removes itself; only the arena has one.</summary>
    [NotAuthored] public DsonoquaArenaCast? DsonoquaArenaCast { get; set; }
}
