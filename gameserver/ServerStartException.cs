namespace Brindlecourt.Server;

/// <summary>The server cannot start. The message is one line for the console.</summary>
public sealed class ServerStartException(string message, Exception? cause = null) : Exception(message, cause);
