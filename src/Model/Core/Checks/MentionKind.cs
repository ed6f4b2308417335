namespace Murvel.Model.Core;

/// <summary>What a text of the design data names.</summary>
internal enum MentionKind
{
    Id,
    Term,
    Address,
    Transaction,
}
