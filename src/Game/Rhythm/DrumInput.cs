namespace Lantern.Game.Rhythm;

public enum InputType { none, touch, piano }

/// <summary>What the game plays on: the drum controller in use, and the drum keyboard.</summary>
public static class DrumInput
{
    private static PianoInputController? _controller;
    private static IPiano? _keyboard;
    private static InputType _type;

    extension(GameData)
    {
        public static PianoInputController? pianoController
        {
            get => _controller;
            set => _controller = value;
        }

        public static IPiano? piano
        {
            get => _keyboard;
            set => _keyboard = value;
        }

        /// <summary>
        /// Setting it switches on the drum controller of that kind and all others off. Without one, the present one stays.
        /// </summary>
        public static InputType inputType
        {
            get => _type;
            set
            {
                if (value == _type) return;
                _type = value;
                var controllers = GameData.mainScript?.Node.Below<PianoInputController>() ?? [];
                if (!controllers.Exists(controller => controller.mInputType == value)) return;
                foreach (var controller in controllers)
                {
                    controller.Enabled = controller.mInputType == value;
                    if (controller.Enabled) _controller = controller;
                }
            }
        }

        /// <summary>Hides the pictures of the touch controls while a drum keyboard is in use.</summary>
        public static void changeState(Node node)
        {
            if (_type != InputType.piano) return;
            foreach (var picture in node.Below<Picture>()) picture.Enabled = false;
        }
    }
}
