/*
 * Builds a form from its own fields by reflection and sends their values as requests. OnInit makes
 * one row for each public int, bool or string field declared here, and typing in a row writes
 * straight back into that field. The button methods read the fields only when pressed, so a
 * request carries the values stored last. A new public field of these types therefore gets its row
 * without further code, labelled with the field's name.
 */
using System.Reflection;

namespace Lantern.Game.Features.Videos;

/// <summary>For developers: each request about films and comments, with the values that are typed in.</summary>
public class AddLoadVideo : UIBaseView
{
    public const string Template = "AddLoadVideo@01";

    private const string Words = "影戏的说明";

    [Bound] public Node m_fields = null!, m_field = null!;

    // The values of the requests; the fields of the page are made from them.
    public int ID = 100, what, index = 5, nameId, EndIndex, flag = -1, delay, size = 10086, lenght = 10010;
    public bool abc = true;
    public string content = Words, url = AppraiseInfo.NoLink;

    // Those of the deletion, the likes and the dislikes.
    public int idx = 1, EndIndex2;
    public string content2 = Words, url2 = AppraiseInfo.NoLink;

    [Op] public void Shared() => RoleManager.Request(VideosEvents.CS_LoadPVEOpinion, ID, what, abc, index);
    [Op] public void Own() => RoleManager.Request(VideosEvents.CS_LoadRolePVEOpinion, ID, what, abc, index);
    [Op] public void Add() => RoleManager.Request(VideosEvents.CS_AddOpinion, ID, content, EndIndex, flag, url, delay, size, lenght);
    /// <summary>
    /// Goes out as the same request as Add, with idx in the place of flag and a single 1 after the
    /// address.
    /// </summary>
    [Op] public void Delete() => RoleManager.Request(VideosEvents.CS_AddOpinion, ID, content2, EndIndex2, idx, url2, 1);
    [Op] public void Praise(int kind) => RoleManager.Request(VideosEvents.CS_Praise, ID, idx, kind);
    [Op] public void Undo(int kind) => RoleManager.Request(VideosEvents.CS_UndoPraise, ID, idx, kind);
    [Op] public void OpenGuideVideo() => PlayVideo.StartPlayVideo(nameId);

    /// <summary>The films of the system, whatever the player has reached.</summary>
    [Op]
    public void OpenSystem()
    {
        // An ID without a lesson ends here, before the system id is changed.
        if (VideoVo.Instance.LessonOf($"{ID}") is not { } info) return;
        VideoSystemPanel.SetSystemId(ID);
        VideoSystemPanel.StartPlayVideoByName(info);
    }

    [Op] public override void OnClose() => CloseView();

    protected override void OnAwake() => m_UIBaseType = UIBaseType.ConsoleDebugPanel;

    protected override void OnInit()
    {
        foreach (var field in GetType().GetFields(BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Public))
        {
            // The value decides, not the declared type: bound nodes drop out, and so would a
            // string field that is null.
            if (field.GetValue(this) is not (int or bool or string) || field.IsInitOnly) continue;
            var line = m_field.Copy(m_fields);
            line.Shown = true;
            line.Below<Label>()[0].Text = field.Name;
            var typed = line.Below<TextInput>()[0];
            typed.Text = $"{field.GetValue(this)}";
            typed.Changed.Add(_ =>
            {
                // A number that can't be parsed leaves the field as it was: "12x" after "12" still
                // sends 12. A bool turns false on any text that doesn't parse as true.
                if (field.FieldType == typeof(string)) field.SetValue(this, typed.Text);
                else if (field.FieldType == typeof(bool)) field.SetValue(this, bool.TryParse(typed.Text, out var isSet) && isSet);
                else if (int.TryParse(typed.Text, out var number)) field.SetValue(this, number);
            });
        }
    }
}
