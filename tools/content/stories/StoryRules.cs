/*
 * Checks one scene against its row and the packed content by replaying it. Check takes the pages
 * in written order and does not follow jumps; CheckPage looks at bodies, music, commands and then
 * figures. The fields carry what earlier pages did, such as the current room or the farthest jump,
 * so the order matters and an object serves one Check. Refuse and Report use the line in _line,
 * which must be set beforehand. Checking goes on after a fault, so one run can find many.
 */
using Brindlecourt.Engine;

namespace Brindlecourt.Content;

/// <summary>Walks through a scene as the game will, and tells of everything that the game would pass over in silence.</summary>
internal sealed class StoryRules(StoryScene scene, StoryConditionMasterInfo story, StoryStock stock, Action<int, string> report)
{
    /// <summary>
    /// Grows page by page, so a figure counts as a voice only from the page on that names it.
    /// </summary>
    private readonly HashSet<string> _namedFigures = [];
    /// <summary>
    /// Templates by object id. Null is kept for a template that was not found, so that later
    /// commands on this id do not report it again.
    /// </summary>
    private readonly Dictionary<string, SceneObject?> _objects = [];
    private RoomMasterInfo _room = null!;
    private int _page;
    private int _line;
    private int _farthestJump;
    private int _roomChanges;
    /// <summary>
    /// The line of the last fade-out that no music has followed yet, or null.
    /// </summary>
    private int? _fadedOutAt;

    private RoomMasterInfo OwnRoom => stock.Rooms.GetInfo(story.RoomKey)!;

    /// <summary>
    /// True as soon as one of the three is not empty, since + binds before !=.
    /// </summary>
    private bool ChangesRoom => story.AddObject + story.AddDirty + story.RemoveObject != "";

    public void Check()
    {
        _room = OwnRoom;
        for (_page = 0; _page < scene.Pages.Count; _page++)
        {
            CheckPage(scene.Pages[_page]);
        }

        _line = scene.Line;
        Refuse(scene.Pages.Count == 0, "This scene has no page.");
        Refuse(ChangesRoom && _roomChanges == 0, "The row of this story changes the room, so the scene needs a [room_object].");
        Refuse(_room != OwnRoom && !stock.Stories.IsLastStory(story), $"Walk back with [goto={OwnRoom.RoomKey}] before the end.");
        if (_fadedOutAt is { } line)
        {
            report(line, $"The home would stay silent after this scene. Begin 'music {OwnRoom.BGMName}' again on a later page.");
        }
    }

    private void CheckPage(StoryPage page)
    {
        // The reader has put in every language, empty where it was missing. The commands of the
        // first language are walked below; the others only have to match them.
        var bodies = Language.All.Select(language => new StoryBody(language, page.Bodies[language])).ToList();
        foreach (var body in bodies)
        {
            _line = body.Line;
            body.FindFaults().ToList().ForEach(Report);
            Refuse(body.SharedCommands != bodies[0].SharedCommands, "Both languages need the same commands in the same order.");
        }

        // Music comes before commands, so a fade-out on the same page counts as the later of the
        // two.
        if (page.Music is { } music)
        {
            CheckMusic(music);
        }

        // CheckMusic has moved _line to the music's line.
        _line = bodies[0].Line;
        // A body stands on its page's own line when 'do' wrote it. A body that the reader filled
        // in does too, but it is empty.
        Refuse(bodies[0].HasWords && bodies[0].Line == page.Line, "'do' is a page without words.");
        foreach (var command in bodies[0].Commands)
        {
            CheckCommand(command, isAlone: !bodies[0].HasWords && bodies[0].Commands.Count() == 1 && page.Music is null);
        }

        foreach (var role in page.Roles.Values.Where(role => !IsVoice(role.Figure.Text)))
        {
            // Who stands there was written on an earlier line than what they do, so the two checks
            // report at different lines.
            _line = role.Figure.Line;
            if (CheckFigure(role.Figure.Text) is { } animations)
            {
                _line = role.Line;
                CheckPose(role.Figure.Text, animations, role.Gesture, role.Face);
            }
        }
    }

    private void CheckCommand(StorySpecialCommand command, bool isAlone)
    {
        switch (command)
        {
            case StorySelectCommand select:
                foreach (var (textKey, label) in select.Selections)
                {
                    Refuse(!stock.HasText(textKey), $"There is no text '{textKey}'. Add it to content/texts/story.tsv.");
                    CheckJump(label);
                }

                break;
            case StoryJumpCommand jump:
                CheckJump(jump.JumpTargetKey);
                break;
            case StoryRoomObjectCommand:
                CheckRoomChange(isAlone);
                break;
            case StoryGotoRoomCommand walk:
                Refuse(stock.Rooms.GetInfo(walk.RoomKey) is null, $"There is no room '{walk.RoomKey}'.");
                // After an unknown room the walk stays where it was, so that the later checks
                // still have a room.
                _room = stock.Rooms.GetInfo(walk.RoomKey) ?? _room;
                break;
            case StoryRoomCharacterCommand visit:
                CheckVisit(visit);
                break;
            case StorySeCommand sound:
                Refuse(!stock.HasSound(sound.SeName), $"There is no sound '{sound.SeName}' in content/sound.");
                break;
            case StoryBgmFadeOutCommand:
                _fadedOutAt = _line;
                break;
            case StoryCharacterNameCommand name:
                // CheckPage takes figures after commands, so the name already holds for this page.
                _namedFigures.Add(name.TargetCharacterKey);
                Refuse(
                    scene.Pages.All(page => page.Roles.Values.All(role => role.Figure.Text != name.TargetCharacterKey)),
                    $"'{name.TargetCharacterKey}' stands nowhere in this scene.");
                break;
            case StoryUiAnimationCommand animation:
                CheckState(Templates.Load<SceneObject>(StoryWindow.TemplatePath), animation.AnimationName);
                break;
            case StoryObjectCommand thing:
                CheckObject(thing);
                break;
        }
    }

    private void CheckMusic(Written music)
    {
        _line = music.Line;
        // The fade-out key stands in place of a music name. Any other name clears an earlier
        // fade-out, even when there is no such music.
        _fadedOutAt = music.Text.Equals(StorySound.BGM_FADE_OUT_KEY, StringComparison.OrdinalIgnoreCase) ? _line : null;
        if (_fadedOutAt is null && !Refuse(!stock.HasMusic(music.Text), $"There is no music '{music.Text}' in content/sound."))
        {
            Refuse(!OwnRoom.DownloadBgmKeys.Contains(music.Text), $"Add {music.Text} to 'download_bgm_keys' of {OwnRoom.RoomKey}.");
        }
    }

    private void CheckJump(string label)
    {
        // A label that is not found gives -1, so one comparison refuses unknown labels, earlier
        // pages and the page itself. From index 2, only 3 and above pass.
        var target = scene.Pages.FindIndex(page => page.Label == label);
        Refuse(target <= _page, $"No later page of this scene has the label '{label}'. Jumps only go forward.");
        _farthestJump = Math.Max(_farthestJump, target);
    }

    private void CheckRoomChange(bool isAlone)
    {
        Refuse(!ChangesRoom, "The row of this story changes nothing in the room, so there is nothing for [room_object] to do.");
        Refuse(++_roomChanges > 1, "The room changes only once in a scene.");
        // A jump to this very page is allowed, as the page is still reached. At index 3, an
        // earlier jump to 5 is refused.
        Refuse(_farthestJump > _page, "A jump leads past this [room_object]. Put it outside all branches.");
        Refuse(_room != OwnRoom, "Put [room_object] before the [goto] that leaves the room.");

        // The player drops such a page, and only the story list makes its change beforehand.
        Refuse(_page == 0 && story.Costs.Contains(0), "A free story cannot begin with [room_object].");
        Refuse(_page == 0 && !isAlone, "A first page with [room_object] is never shown, so it can hold nothing else.");
    }

    private void CheckVisit(StoryRoomCharacterCommand visit)
    {
        if (CheckFigure(visit.CharacterKey) is not { } animations || visit.Hide)
        {
            return;
        }

        CheckPose(visit.CharacterKey, animations, visit.BodyAnimationName, visit.FaceName);
        // This uses _room and not OwnRoom, because a [goto] may have led elsewhere.
        if (StoryStock.FindTemplate(_room.AssetAddress) is { } room)
        {
            var place = room.Find($"{RoomAssetView.ROOM_CHARACTER_OBJECT_ROOT_NAME}/{visit.CharacterKey}/{visit.PositionKey}");
            Refuse(
                place?.Get<RoomCharacterPlace>() is null,
                $"{_room.AssetAddress} has no place '{visit.PositionKey}' for {visit.CharacterKey}.");
        }
    }

    private void CheckObject(StoryObjectCommand thing)
    {
        if (!_objects.TryGetValue(thing.ObjectId, out var template))
        {
            var path = AssetAddressUtility.StoryTemplateAddress(thing.AssetName);
            // Only the first command for an id looks for its template. One without asset=NAME
            // gives null at once and is reported.
            template = _objects[thing.ObjectId] = thing.AssetName == "" ? null : StoryStock.FindTemplate(path);
            Refuse(template is null, $"There is no template '{path}'. An object's first command names it with asset=NAME.");
        }

        if (template is not null && thing.AnimationName != "")
        {
            CheckState(template, thing.AnimationName);
        }

        // Comes last, so that an animation in the same command is still checked. Afterwards the id
        // must name its asset again.
        if (thing.Delete)
        {
            _objects.Remove(thing.ObjectId);
        }
    }

    private void CheckState(SceneObject template, string state) =>
        Refuse(template.Get<Animator>()?.HasState(state) != true, $"The top object of {template.Name} has no animation '{state}'.");

    /// <summary>Somebody who is heard and not seen.</summary>
    private bool IsVoice(string figure) => _namedFigures.Contains(figure) && stock.Characters.GetInfo(figure) is null;

    /// <returns>The figure's gestures and faces.</returns>
    private List<string>? CheckFigure(string figure)
    {
        var animations = stock.FindAnimations(figure);
        var known = stock.Characters.InfoList.Select(character => character.CharacterKey);
        if (!Refuse(animations is null, $"There is no figure '{figure}'. {Nearest.Advise(figure, known)}"))
        {
            Refuse(!OwnRoom.DownloadCharacterKeys.Contains(figure), $"Add {figure} to 'download_character_keys' of {OwnRoom.RoomKey}.");
        }

        return animations;
    }

    /// <summary>
    /// An empty gesture or face asks for nothing and passes. Animations that have a direction are
    /// not accepted as gestures.
    /// </summary>
    private void CheckPose(string figure, List<string> animations, string gesture, string face)
    {
        var faces = animations.FindAll(name => name.StartsWith("face_", StringComparison.Ordinal));
        var gestures = animations.Except(faces).Where(name => SkeletonCharacterAnimation.DirectionOf(name) is null).ToList();
        Refuse(gesture != "" && !gestures.Contains(gesture), $"{figure} has no gesture '{gesture}'. {Nearest.Advise(gesture, gestures)}");
        Refuse(face != "" && !faces.Contains(face), $"{figure} has no face '{face}'. {Nearest.Advise(face, faces)}");
    }

    /// <summary>
    /// Returns the condition itself, so a caller can make a second check depend on the first. The
    /// advice is built before the call even when nothing is wrong, so building it must not fail on
    /// correct input.
    /// </summary>
    private bool Refuse(bool isWrong, string advice)
    {
        if (isWrong)
        {
            Report(advice);
        }

        return isWrong;
    }

    private void Report(string advice) => report(_line, advice);
}
