namespace Brindlecourt.Server;

/// <summary>Ends a call and undoes what it wrote. The game shows the text API_ERROR_ with the code.</summary>
internal sealed class ApiFailure(int code, int status) : Exception
{
    public static ApiFailure Unreadable => new(1, 400);

    public static ApiFailure TooLarge => new(1, 413);

    public static ApiFailure NoSuchCall => new(1, 404);

    public static ApiFailure WrongPassword => new(2, 403);

    public static ApiFailure WrongMigrationCode => new(3, 403);

    public static ApiFailure NotLoggedIn => new(4, 403);

    public static ApiFailure TooManyTries => new(5, 429);

    public static ApiFailure DeletedPlayer => new(6, 403);

    /// <summary>Of the server, which mostly is the player's own.</summary>
    public static ApiFailure DiskFull => new(7, 507);

    public int Code => code;

    public int Status => status;
}
