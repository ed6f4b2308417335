namespace Murvel.Client.Support;

/// <summary>The progress that an account is bound to, with a key to it; empty for none.</summary>
public sealed record ServerBindData(string Uid = "", string Auth = "")
{
    public bool NoData => Uid.Length == 0;
}
