namespace Murvel.Shared.Migrations;

/// <summary>The save was written by a newer game. Players who report it are asked to update.</summary>
public sealed class MigrationDataException : Exception
{
    public MigrationDataException()
    {
    }

    public MigrationDataException(string message)
        : base(message)
    {
    }

    public MigrationDataException(string message, Exception innerException)
        : base(message, innerException)
    {
    }
}
