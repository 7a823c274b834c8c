namespace Brindlecourt;

/// <summary>Marks a table that has a file for each language.</summary>
public interface ILocalizedMasterData;
