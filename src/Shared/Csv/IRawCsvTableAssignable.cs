namespace Murvel.Shared.Csv;

/// <summary>A list that fills itself from a whole table.</summary>
public interface IRawCsvTableAssignable
{
    void Assign(CsvTable table);
}
