using System.Text;

namespace Brindlecourt;

/// <summary>What is left of the present page, and the text that it has produced so far.</summary>
public sealed class StoryCommandQueue(StoryMessageBroker messageBroker)
{
    private readonly Queue<IStoryCommand> _commands = [];
    private readonly StoryCommandArgument _argument = new(new StringBuilder(), messageBroker);

    public bool IsEmpty => _commands.Count == 0;

    public bool HasWords { get; private set; }

    /// <summary>What <see cref="GetMessage"/> will give at the end of the page.</summary>
    public string WholeMessage { get; private set; } = "";

    public void Load(string body)
    {
        _commands.Clear();
        _argument.Builder.Clear();
        foreach (var command in StoryCommandParser.Parse(body))
        {
            _commands.Enqueue(command);
            command.OnPreProcessed(_argument);
        }

        HasWords = _commands.OfType<StoryTextCommand>().Any();
        WholeMessage = string.Concat(_commands.Select(static command => (command as StoryTextCommand)?.Text ?? (command as StoryTextTagCommand)?.Tag));
    }

    /// <summary>Types one letter, or runs the commands up to the next one.</summary>
    public void Tick() => RunPass(static (command, argument) => command.OnProcessed(argument));

    public void SkipToPageEnd() => RunPass(static (command, argument) => command.OnSkipToPageEnd(argument));

    /// <returns>Whether the skip may go on. A command that it cannot pass has been run in the usual way.</returns>
    public bool SkipAll()
    {
        var result = RunPass(static (command, argument) => command.OnSkipAll(argument));
        if (result == StoryProcessFlag.Processing)
        {
            Tick();
            return false;
        }

        return !result.HasFlag(StoryProcessFlag.ReturnOnFinished);
    }

    public string GetMessage()
    {
        var builder = _argument.Builder;
        var typed = builder.Length;
        foreach (var command in _commands)
        {
            command.OnPostProcessed(_argument);
        }

        var message = builder.ToString();
        builder.Length = typed;
        return message;
    }

    /// <returns>The answer of the last command that was asked.</returns>
    private StoryProcessFlag RunPass(Func<IStoryCommand, StoryCommandArgument, StoryProcessFlag> run)
    {
        var result = StoryProcessFlag.Finished;
        while (result == StoryProcessFlag.Finished && _commands.TryPeek(out var command))
        {
            result = run(command, _argument);
            if (result.HasFlag(StoryProcessFlag.Finished))
            {
                _commands.Dequeue();
            }
        }

        return result;
    }
}
