namespace Desktop;

/// <summary>No window can be opened on this machine. The message completes a sentence that begins with the program's name.</summary>
public sealed class NoWindowException(string reason) : Exception(reason);
