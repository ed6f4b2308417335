namespace Murvel.Shared.Serialization;

/// <summary>How one record class is read; generated for each.</summary>
internal sealed class RecordFormat(RecordFormat.TreeRead fromTree, RecordFormat.TextRead fromText)
{
    public delegate object TreeRead(ref TreeRecordReader reader);

    public delegate object TextRead(ref TextRecordReader reader);

    public TreeRead FromTree => fromTree;

    public TextRead FromText => fromText;
}
