namespace Murvel.Client.Challenges;

/// <summary>Why a run through the spirit cave can't count for the ladder at the moment. Times are the server's.</summary>
public interface ISpiritCaveLadderNotify;

public sealed record LadderNotStartedHubNotify(double StartTs) : ISpiritCaveLadderNotify;

public sealed record LadderNotStartedRoomNotify(double StartTs, int RoomNumber) : ISpiritCaveLadderNotify;

/// <summary>The season began after the run did.</summary>
public sealed record LadderStartedButNeedRestartSpiritCaveNotify(double EndTs, int RoomNumber) : ISpiritCaveLadderNotify;

/// <summary>The season that the run counts for is over.</summary>
public sealed record LadderFinishedNotify(double StartTs, int RoomNumber, bool IsNewLadderActive) : ISpiritCaveLadderNotify;
