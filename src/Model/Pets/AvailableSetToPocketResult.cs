namespace Murvel.Model.Pets;

/// <summary>Whether a pet may go into the pocket, and why not.</summary>
public enum AvailableSetToPocketResult
{
    Ok = 0,
    PocketLimitReached = 1,
    CurrentWorker = 2,
    AlreadyInPocket = 3,
    CurrentWorkerButNotHome = 4,
    CanyonChallengeActive = 5,
    UnavailableOutHome = 6,
    DuplicatedProtoPet = 7,
}
