namespace Murvel.Worlds.Story;

/// <summary>What came of turning to a need. The later members weigh more when several needs are looked at together.</summary>
public enum Move
{
    /// <summary>The need is met.</summary>
    Ready,

    /// <summary>A workbench or the wild has to do its part first.</summary>
    Waiting,

    /// <summary>The story hasn't come far enough.</summary>
    Locked,

    /// <summary>The player has done something about it, and has to look at everything anew.</summary>
    Acted,
}
